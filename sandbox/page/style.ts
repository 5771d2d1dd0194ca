/**
 * Styles the sandbox page, whose markup comes from several modules, so the ids and classes here
 * must match theirs. The side padding centres a column of 960px while the coloured bars keep the
 * full width: at 1200px it is 600 - 480 = 120px, and on narrow screens it stays at 16px. The
 * scroll padding keeps a heading that was jumped to from hiding under the sticky navigation.
 * Codes, numbers and login data are selected whole with one click, for copying. The look of a
 * pressed button hangs on aria-pressed alone, the attribute that the script reads too.
 */
export const style = `
*{box-sizing:border-box;margin:0}
html{scroll-padding-top:64px}
body{font:16px/1.45 system-ui,sans-serif;color:#222;background:#f4f5f7}
header,nav{background:#264771;color:#fff}
header,nav,main{padding:24px max(16px,calc(50vw - 480px))}
nav{position:sticky;top:0;padding-block:0;display:flex;gap:18px;overflow-x:auto;white-space:nowrap;border-top:1px solid #4a6a94}
nav a{color:#fff;padding:12px 0}
h1{font-size:26px;margin-bottom:8px}
h2{font-size:22px;margin:36px 0 12px}
main>:first-child{margin-top:0}
h3{font-size:16px;margin:20px 0 6px}
code{background:#fff;color:#222;font:600 18px ui-monospace,monospace;padding:3px 10px;border-radius:6px}
code,dd,strong{user-select:all}
ul{list-style:none;padding:0}
li{display:flex;gap:12px;align-items:baseline;background:#fff;border-bottom:1px solid #e6e8eb;padding:10px 14px}
li span{flex:1;overflow-wrap:anywhere}
#people ul{display:grid;gap:10px;grid-template-columns:repeat(auto-fill,minmax(min(100%,330px),1fr))}
#people li{align-items:start;border:0;border-radius:12px;padding:14px}
#people h3{margin:0}
#people p{color:#555}
#people .face{flex:none;width:56px;height:56px;border-radius:50%;object-fit:cover;display:grid;place-items:center;background:#d7e6f5;color:#264771;font-size:24px;font-weight:700}
dl{margin-top:6px;font-size:14px}
dl div{display:flex;gap:6px}
dt{color:#666;white-space:nowrap}
dd{font-weight:600;overflow-wrap:anywhere}
details{background:#fff;border-radius:12px;margin-bottom:8px}
summary{padding:12px 14px;font-weight:600;cursor:pointer}
details li{border:0;border-top:1px solid #e6e8eb}
details p{padding:10px 14px;border-top:1px solid #e6e8eb;color:#555}
#codes strong{font:700 20px ui-monospace,monospace}
time{color:#666;font-size:14px}
.bad{color:#b3261e}
button{font:inherit;min-height:44px;padding:8px 16px;margin:0 6px 8px 0;border:1px solid #264771;border-radius:22px;background:#fff;color:#264771;text-align:left}
li button{margin:0}
button[aria-pressed=true]{background:#264771;color:#fff}
`;
