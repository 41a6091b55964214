/** Text that stands for itself inside a script, whatever the address holds. */
const literal = (text: string) =>
  JSON.stringify(text).replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

const videoEvents = [
  'audioprocess',
  'canplay',
  'canplaythrough',
  'complete',
  'durationchange',
  'emptied',
  'ended',
  'loadeddata',
  'loadedmetadata',
  'pause',
  'play',
  'playing',
  'ratechange',
  'seeked',
  'seeking',
  'stalled',
  'suspend',
  'volumechange',
  'waiting',
];

/** The script that tells the app what happens in the page of the player. It waits until the player has set itself up. */
export const getProductCardVideoTemplate = (playerAddress: string): string => `
(function () {
  var address = ${literal(playerAddress)};
  function post(name, data) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ name: name, data: data }));
  }
  setTimeout(function () {
    var video = document.querySelector('video');
    var controls = document.querySelector('.vp-controls');

    window.addEventListener('fullscreenchange', function (event) {
      post('fullscreenchange', { e: event, orientation: document.fullscreenElement ? 'landscape' : 'portrait' });
    });

    if (video) {
      video.addEventListener('timeupdate', function () {
        var percent = Math.round((video.currentTime / video.duration) * 100);
        post('timeupdate', { currentTime: video.currentTime, duration: video.duration, percent: String(percent) });
      });
      ${JSON.stringify(videoEvents)}.forEach(function (name) {
        video.addEventListener(name, function (event) {
          post(name, event);
        });
      });
    }

    if (controls) {
      var wasVisible = address.indexOf('controls=0') < 0;
      setInterval(function () {
        var isVisible = !controls.classList.contains('invisible');
        if (isVisible === wasVisible) return;
        wasVisible = isVisible;
        post('controlschange', { visible: isVisible });
      }, 300);
    }
  }, 1000);
})();
true;`;
