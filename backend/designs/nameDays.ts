/**
 * Turns a text table of saints' days into a lookup for one language. The table is parsed once,
 * when the module loads, into entries of month, day and names; `nameDays` then searches these
 * entries for each day of the year. The order of the languages here is the order of the names in
 * every row, so a language can only be added or moved together with its name in each row.
 */
const languages = ['en', 'de', 'fr', 'it', 'es', 'pl', 'cs'];

/** Saints' days that are known all over Europe: month, day and the name in each language above. */
const days = `
1 17 Anthony, Anton, Antoine, Antonio, Antonio, Antoni, Antonín
1 20 Sebastian, Sebastian, Sébastien, Sebastiano, Sebastián, Sebastian, Šebestián
1 21 Agnes, Agnes, Agnès, Agnese, Inés, Agnieszka, Běla
1 25 Paul, Paul, Paul, Paolo, Pablo, Paweł, Miloš
2 3 Blaise, Blasius, Blaise, Biagio, Blas, Błażej, Blažej
2 5 Agatha, Agatha, Agathe, Agata, Águeda, Agata, Dobromila
2 14 Valentine, Valentin, Valentin, Valentino, Valentín, Walenty, Valentýn
3 4 Casimir, Kasimir, Casimir, Casimiro, Casimiro, Kazimierz, Stela
3 17 Patrick, Patrick, Patrice, Patrizio, Patricio, Patryk, Vlastimil
3 19 Joseph, Josef, Joseph, Giuseppe, José, Józef, Josef
4 23 George, Georg, Georges, Giorgio, Jorge, Jerzy, Vojtěch
4 25 Mark, Markus, Marc, Marco, Marcos, Marek, Marek
4 29 Catherine, Katharina, Catherine, Caterina, Catalina, Katarzyna, Robert
5 3 Philip, Philipp, Philippe, Filippo, Felipe, Filip, Alexej
5 16 John, Johannes, Honoré, Ubaldo, Juan, Andrzej, Přemysl
5 22 Rita, Rita, Émile, Rita, Rita, Julia, Emil
5 31 Petra, Petra, Pétronille, Petronilla, Petronila, Aniela, Kamila
6 13 Anthony, Anton, Antoine, Antonio, Antonio, Antoni, Antonín
6 21 Aloysius, Alois, Rodolphe, Luigi, Luis, Alicja, Květa
6 24 John, Johannes, Jean, Giovanni, Juan, Jan, Jan
6 29 Peter and Paul, Peter und Paul, Pierre et Paul, Pietro e Paolo, Pedro y Pablo, Piotr i Paweł, Petr a Pavel
7 3 Thomas, Thomas, Thomas, Tommaso, Tomás, Tomasz, Radomír
7 11 Benedict, Benedikt, Benoît, Benedetto, Benito, Olga, Olga
7 22 Magdalene, Magdalena, Marie-Madeleine, Maddalena, Magdalena, Magdalena, Magdaléna
7 25 James, Jakob, Jacques, Giacomo, Santiago, Jakub, Jakub
7 26 Anne, Anna, Anne, Anna, Ana, Anna, Anna
7 29 Martha, Martha, Marthe, Marta, Marta, Marta, Marta
8 10 Lawrence, Laurenz, Laurent, Lorenzo, Lorenzo, Wawrzyniec, Vavřinec
8 11 Clare, Klara, Claire, Chiara, Clara, Klara, Zuzana
8 18 Helen, Helene, Hélène, Elena, Elena, Helena, Helena
8 24 Bartholomew, Bartholomäus, Barthélemy, Bartolomeo, Bartolomé, Bartłomiej, Bartoloměj
8 28 Augustine, Augustin, Augustin, Agostino, Agustín, Augustyn, Augustýn
9 21 Matthew, Matthäus, Matthieu, Matteo, Mateo, Mateusz, Matouš
9 29 Michael, Michael, Michel, Michele, Miguel, Michał, Michal
10 4 Francis, Franz, François, Francesco, Francisco, Franciszek, František
10 15 Teresa, Theresa, Thérèse, Teresa, Teresa, Teresa, Tereza
10 18 Luke, Lukas, Luc, Luca, Lucas, Łukasz, Lukáš
11 4 Charles, Karl, Charles, Carlo, Carlos, Karol, Karel
11 11 Martin, Martin, Martin, Martino, Martín, Marcin, Martin
11 19 Elizabeth, Elisabeth, Tanguy, Elisabetta, Isabel, Elżbieta, Alžběta
11 22 Cecilia, Cäcilia, Cécile, Cecilia, Cecilia, Cecylia, Cecílie
11 25 Catherine, Katharina, Catherine, Caterina, Catalina, Katarzyna, Kateřina
11 30 Andrew, Andreas, André, Andrea, Andrés, Andrzej, Ondřej
12 4 Barbara, Barbara, Barbara, Barbara, Bárbara, Barbara, Barbora
12 6 Nicholas, Nikolaus, Nicolas, Nicola, Nicolás, Mikołaj, Mikuláš
12 13 Lucy, Luzia, Lucie, Lucia, Lucía, Łucja, Lucie
12 26 Stephen, Stephan, Étienne, Stefano, Esteban, Szczepan, Štěpán
12 27 John, Johannes, Jean, Giovanni, Juan, Jan, Žaneta
12 31 Sylvester, Silvester, Sylvestre, Silvestro, Silvestre, Sylwester, Silvestr`
  .trim()
  .split('\n')
  .map((line) => {
    // Splits a row such as "1 17 Anthony, Anton, …" into month 1, day 17 and seven names. The
    // names are cut at comma and space, so "Peter and Paul" stays one name. A row that does not
    // match throws no error: its month and day become NaN, which equals no number, so the entry is
    // never found.
    const [, month, day, names = ''] = /^(\d+) (\d+) (.+)$/.exec(line) ?? [];
    return { month: Number(month), day: Number(day), names: names.split(', ') };
  });

/** For each month the names of its days, empty where nobody well known has a name day. */
export function nameDays(language: string): string[][] {
  // An unknown language gives -1 from `indexOf`, which is raised to 0 and so falls back to
  // English. Both levels of the result count from zero: for 'pl' the column is 5, and 17 January
  // is at [0][16] with "Antoni". Every month has 31 places, even the shorter ones, whose surplus
  // days stay empty. If two rows had the same date, the first would win.
  const column = Math.max(0, languages.indexOf(language));
  return Array.from({ length: 12 }, (_, month) =>
    Array.from(
      { length: 31 },
      (_day, index) => days.find((entry) => entry.month === month + 1 && entry.day === index + 1)?.names[column] ?? '',
    ),
  );
}
