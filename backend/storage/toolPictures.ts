/** For the proposition that testers add by hand: an open book, whose only photo lies over the grey place. */
export const openBook = `<svg xmlns="http://www.w3.org/2000/svg" width="596" height="596" viewBox="0 0 596 596">
<rect width="596" height="596" fill="#d9cfc1"/>
<rect x="26" y="104" width="544" height="388" rx="6" fill="#2f4858"/>
<path d="M34 112H298V484H34ZM298 112H562V484H298Z" fill="#fff"/>
<path d="M298 112V484" stroke="#c9c9c9" stroke-width="4"/>
<path d="M74 200H250M74 232H250M74 264H220M74 328H250M74 360H190" stroke="#dcdcdc" stroke-width="10" stroke-linecap="round"/>
<rect x="381" y="148" width="149" height="300" fill="#e3e0d8"/>
</svg>`;
