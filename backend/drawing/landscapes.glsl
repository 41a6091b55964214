#version 300 es
// Landscapes for the sample shop's photos: every scene is a height field or a sea, lit by one sun.
precision highp float;
uniform vec2 size;
uniform int scene;
uniform float seed;
/** Turns the sun (x, in radians), lifts it (y), adds clouds (z) and warms the light (w); all 0: the scene's own light. */
uniform vec4 light;
/** A first, coarse pass writes how far each ray surely flies free; the second begins there. */
uniform bool isCoarse;
uniform bool hasCoarse;
uniform sampler2D coarse;
out vec4 color;

const mat2 turn = mat2(0.8, -0.6, 0.6, 0.8);

float hash(vec2 p) {
  vec3 q = fract(vec3(p.xyx) * 0.1031);
  q += dot(q, q.yzx + 33.33);
  return fract((q.x + q.y) * q.z);
}
/** Smooth noise with its derivatives in yz. */
vec3 noised(vec2 x) {
  vec2 i = floor(x), f = fract(x);
  vec2 u = f * f * f * (f * (f * 6. - 15.) + 10.), du = 30. * f * f * (f * (f - 2.) + 1.);
  float a = hash(i), b = hash(i + vec2(1, 0)), c = hash(i + vec2(0, 1)), d = hash(i + vec2(1, 1));
  float k1 = b - a, k2 = c - a, k4 = a - b - c + d;
  return vec3(a + k1 * u.x + k2 * u.y + k4 * u.x * u.y, du * (vec2(k1, k2) + k4 * u.yx));
}
float fbm(vec2 p, int octaves) {
  float sum = 0., part = 0.5;
  for (int i = 0; i < octaves; i++) { sum += part * noised(p).x; part *= 0.5; p = turn * p * 2.03; }
  return sum;
}

struct Look {
  vec3 sun, sunColor, zenith, horizon, fog;
  float fogDepth, clouds, waterLevel;
};
Look look;

float ground(vec2 p, int octaves) {
  if (scene == 1) { // dunes: soft ridges that lean with the wind
    float h = 0.;
    vec2 q = p * 0.0042 + seed;
    q += 0.5 * vec2(fbm(q * 0.7, 3), fbm(q * 0.7 + 9., 3));
    float r = 1. - abs(2. * noised(q * vec2(1., 0.6)).x - 1.);
    h += 62. * r * r;
    r = 1. - abs(2. * noised(q * vec2(2.3, 1.2) + 5.).x - 1.);
    h += 13. * r * r;
    if (octaves > 6) h += 0.16 * sin(dot(p, vec2(0.85, 0.3)) * 0.9 + 6. * fbm(p * 0.02, 3));
    return h;
  }
  if (scene == 2) return 105. * fbm(p * 0.0042 + seed, min(octaves, 5)) + 120. * smoothstep(500., 1600., p.y) * fbm(p * 0.002 + 3., min(octaves, 6));
  vec2 q = p * 0.0032 + seed, d = vec2(0);
  float sum = 0., part = 1.;
  for (int i = 0; i < octaves; i++) {
    vec3 n = noised(q);
    d += n.yz;
    sum += part * n.x / (1. + dot(d, d));
    part *= 0.5;
    q = turn * q * 2.;
  }
  float valley = smoothstep(40., 620., abs(p.x + 90. * sin(p.y * 0.002)) + max(0., p.y - 900.) * 0.8);
  return sum * 330. * (0.12 + 0.88 * valley);
}

/** `cone` is the room that a ray needs beside it, as a part of its length. */
float march(vec3 from, vec3 ray, float start, float far, float cone, int octaves) {
  float t = start, free = start;
  for (int i = 0; i < 260; i++) {
    vec3 p = from + t * ray;
    float above = p.y - ground(p.xz, octaves);
    if (above < cone * t || t > far) break;
    free = t;
    t += 0.42 * above + 0.001 * t;
  }
  // Before a steep face the last step ends inside the rock, where no sun shines.
  for (int i = 0; i < 6 && t < far; i++) {
    float middle = 0.5 * (free + t);
    vec3 p = from + middle * ray;
    if (p.y - ground(p.xz, octaves) < cone * middle) t = middle;
    else free = middle;
  }
  return t;
}
float shadow(vec3 from) {
  float lit = 1., t = 4.;
  for (int i = 0; i < 60; i++) {
    vec3 p = from + t * look.sun;
    float above = p.y - ground(p.xz, 6);
    lit = min(lit, 14. * above / t);
    if (lit < 0.01) break;
    t += clamp(above, 3., 60.);
  }
  return clamp(lit, 0., 1.);
}
vec3 normalAt(vec2 p, float t) {
  float e = 0.0022 * t + 0.05;
  return normalize(vec3(
    ground(p - vec2(e, 0), 12) - ground(p + vec2(e, 0), 12), 2. * e,
    ground(p - vec2(0, e), 12) - ground(p + vec2(0, e), 12)));
}

vec3 sky(vec3 ray) {
  float up = max(ray.y, 0.);
  float toSun = max(dot(ray, look.sun), 0.);
  vec3 c = mix(look.horizon, look.zenith, 1. - exp(-up * 3.6));
  c += look.sunColor * (0.35 * pow(toSun, 9.) + 0.5 * pow(toSun, 90.) + 7. * smoothstep(0.99955, 0.9998, toSun));
  if (look.clouds > 0. && ray.y > 0.01) {
    vec2 p = ray.xz / (ray.y + 0.06) * 1.15 + seed * 3.;
    float n = fbm(p + 0.6 * fbm(p * 1.7, 4), 7);
    float lit = fbm(p + look.sun.xz * 0.12 + 0.6 * fbm(p * 1.7, 4), 5);
    float cover = smoothstep(0.62 - 0.22 * look.clouds, 0.86 - 0.1 * look.clouds, n);
    vec3 white = mix(look.sunColor * 0.62 + 0.42, look.horizon * 0.72, clamp((lit - 0.38) * 2.1, 0., 1.));
    c = mix(c, white, cover * smoothstep(0.01, 0.16, ray.y) * 0.93);
  }
  if (scene == 4) { // the night sky
    vec2 p = ray.xy / (abs(ray.z) + 0.2) * 190.;
    float star = hash(floor(p));
    float glow = exp(-14. * length(fract(p) - 0.5 + 0.3 * (vec2(hash(floor(p) + 7.), hash(floor(p) + 3.)) - 0.5)));
    float band = exp(-pow(dot(ray.xy, normalize(vec2(0.75, -0.62))) + 0.16, 2.) * 26.);
    float dust = fbm(ray.xy * 7. + 3., 6);
    c += band * (0.42 * dust * vec3(0.75, 0.7, 1.) + 0.24 * pow(dust, 3.) * vec3(1., 0.72, 0.5) * 3.);
    c += glow * pow(star, mix(46., 16., band)) * vec3(2.6, 2.7, 3.) * smoothstep(0., 0.12, ray.y) * 2.;
  }
  return c;
}

vec3 surface(vec3 p, float t) {
  vec3 n = normalAt(p.xz, t);
  float lit = shadow(p);
  vec3 base;
  if (scene == 1) base = mix(vec3(0.74, 0.42, 0.2), vec3(0.82, 0.52, 0.27), fbm(p.xz * 0.05, 4));
  else if (scene == 2) {
    float rows = 0.5 + 0.5 * sin(p.x * 0.9 + p.z * 0.4 + 3. * fbm(p.xz * 0.01, 3));
    float field = hash(floor(turn * p.xz * vec2(0.013, 0.008) + 0.9 * vec2(fbm(p.xz * 0.006, 3), fbm(p.xz * 0.006 + 4., 3))));
    vec3 grass = mix(vec3(0.055, 0.095, 0.025), vec3(0.16, 0.17, 0.05), fbm(p.xz * 0.06, 5));
    vec3 crop = mix(vec3(0.5, 0.33, 0.1), vec3(0.25, 0.155, 0.08), step(0.83, field)) * (0.84 + 0.22 * rows);
    base = mix(grass, crop, smoothstep(0.45, 0.5, field) * smoothstep(0.86, 0.95, n.y));
    float wood = smoothstep(0.52, 0.6, fbm(p.xz * 0.012 + 8., 6));
    base = mix(base, vec3(0.035, 0.085, 0.03) * (0.6 + fbm(p.xz * 0.7, 3)), wood);
  } else {
    vec3 rock = mix(vec3(0.17, 0.15, 0.14), vec3(0.34, 0.3, 0.27), fbm(p.xz * vec2(0.02, 0.02) + p.y * 0.05, 6));
    vec3 forest = vec3(0.04, 0.085, 0.035) * (0.45 + 1.3 * fbm(p.xz * 0.5, 4));
    vec3 meadow = mix(vec3(0.13, 0.2, 0.05), vec3(0.3, 0.26, 0.1), fbm(p.xz * 0.05, 4));
    float flat_ = smoothstep(0.52, 0.8, n.y + 0.25 * fbm(p.xz * 0.04, 4) - 0.12);
    base = mix(rock, mix(forest, meadow, smoothstep(0.55, 0.68, fbm(p.xz * 0.012, 4))), flat_ * smoothstep(215., 130., p.y + 60. * fbm(p.xz * 0.02, 4)));
    float snow = smoothstep(150., 215., p.y + 55. * fbm(p.xz * 0.03, 5)) * smoothstep(0.42, 0.72, n.y + 0.1 * fbm(p.xz * 0.1, 3));
    base = mix(base, vec3(0.86, 0.9, 0.97), snow);
  }
  float diffuse = max(dot(n, look.sun), 0.) * lit;
  float bounce = max(dot(n, normalize(look.sun * vec3(-1, 0, -1))), 0.);
  return base * (diffuse * look.sunColor * 2.6 + (0.5 + 0.5 * n.y) * look.zenith * 0.75 + bounce * look.horizon * 0.16);
}

vec3 land(vec3 from, vec3 ray, float t, float far) {
  if (t > far) return sky(ray);
  vec3 p = from + t * ray;
  float haze = 1. - exp(-pow(t / look.fogDepth, 1.4) * exp(-max(p.y, 0.) * 0.0035));
  float toSun = pow(max(dot(ray, look.sun), 0.), 6.);
  return mix(surface(p, t), mix(look.fog, look.sunColor, toSun * 0.45), haze);
}

vec3 waveNormal(vec2 p, float t, float height) {
  float e = 0.02 + 0.0016 * t;
  float fade = height / (1. + t * 0.004);
  vec2 s = vec2(0.055, 0.14);
  float h = fbm(p * s, 6), hx = fbm((p + vec2(e, 0)) * s, 6), hz = fbm((p + vec2(0, e)) * s, 6);
  return normalize(vec3((h - hx) / e * fade, 1., (h - hz) / e * fade));
}

vec3 water(vec3 from, vec3 ray, float t, float far) {
  vec3 p = from + t * ray;
  vec3 n = waveNormal(p.xz, t, scene == 3 ? 3.4 : 0.32);
  vec3 bounced = reflect(ray, n);
  bounced.y = abs(bounced.y) + 0.002;
  float mirror = 0.03 + 0.97 * pow(1. - max(dot(-ray, n), 0.), 5.);
  vec3 deep = scene == 3 ? vec3(0.015, 0.07, 0.1) : vec3(0.02, 0.085, 0.095);
  vec3 above = p + vec3(0, 0.3, 0);
  vec3 seen = scene == 3 ? sky(bounced) : land(above, bounced, march(above, bounced, 4., far, 0.003, 6), far);
  vec3 c = mix(deep, min(seen, vec3(5.)), clamp(mirror * 1.12, 0., 1.));
  float haze = 1. - exp(-pow(t / (look.fogDepth * 1.6), 1.5));
  return mix(c, look.fog, haze * 0.8);
}

/** A beach from straight above: waves run out on the sand. */
vec3 shore(vec2 uv) {
  vec2 p = uv * 3.2 + seed;
  float edge = uv.x * 1.15 + uv.y * 0.42 + 0.2 * fbm(p * 0.9, 4) + 0.035 * fbm(p * 5., 4) - 0.16;
  float depth = clamp(edge, 0., 2.);
  vec3 sand = mix(vec3(0.87, 0.72, 0.52), vec3(0.95, 0.83, 0.65), fbm(p * 9., 6)) * (0.93 + 0.14 * hash(floor(uv * 900.)));
  sand *= mix(0.74, 1., smoothstep(0., -0.16, edge));
  vec3 sea = mix(vec3(0.42, 0.8, 0.76), vec3(0.02, 0.3, 0.43), smoothstep(0., 1.05, depth + 0.14 * fbm(p * 2.6, 5)));
  float ripple = fbm(p * vec2(13., 13.) + 2. * fbm(p * 6., 3), 5);
  sea += 0.13 * pow(ripple, 3.) * vec3(0.9, 1., 1.) * 2.;
  vec3 c = mix(sand, sea, smoothstep(0., 0.03, edge));
  float foam = 0.;
  for (int i = 0; i < 4; i++) {
    float line = edge - 0.02 - 0.13 * float(i) - 0.05 * fbm(p * 2.2 + float(i) * 7., 4);
    float lace = fbm(p * 17. + 3. * fbm(p * 8., 3) + float(i), 5);
    foam += smoothstep(0.085, 0., abs(line - 0.03)) * smoothstep(0.34, 0.62, lace + 0.33 * smoothstep(0.04, 0., abs(line))) / (1. + 0.9 * float(i));
  }
  return mix(c, vec3(0.98), clamp(foam, 0., 1.) * 0.95);
}

vec3 film(vec3 c) {
  c = c * (2.51 * c + 0.03) / (c * (2.43 * c + 0.59) + 0.14);
  return pow(clamp(c, 0., 1.), vec3(0.4545));
}

void main() {
  vec2 uv = (2. * gl_FragCoord.xy - size) / size.y;
  vec3 total = vec3(0);
  if (scene == 5) {
    color = vec4(pow(shore(uv), vec3(1.04)), 1);
    return;
  }
  vec3 from = vec3(0, 60, 0);
  float tilt = -0.03, far = 3600., exposure = 0.76;
  look = Look(normalize(vec3(-0.62, 0.34, 0.7)), vec3(1.25, 0.9, 0.62), vec3(0.16, 0.33, 0.66), vec3(0.68, 0.74, 0.82), vec3(0.56, 0.65, 0.78), 2300., 0.75, 46.);
  if (scene == 1) {
    look = Look(normalize(vec3(-0.75, 0.2, 0.55)), vec3(1.5, 0.82, 0.42), vec3(0.2, 0.3, 0.55), vec3(0.98, 0.68, 0.46), vec3(0.9, 0.62, 0.45), 1900., 0.12, -1e4);
    from = vec3(0, ground(vec2(0), 6) + 26., 0); tilt = -0.13; far = 2600.;
  } else if (scene == 2) {
    look = Look(normalize(vec3(-0.8, 0.27, 0.4)), vec3(1.6, 1.08, 0.62), vec3(0.15, 0.36, 0.72), vec3(0.72, 0.8, 0.88), vec3(0.66, 0.75, 0.85), 2100., 0.95, -1e4);
    from = vec3(0, ground(vec2(0), 6) + 30., 0); tilt = -0.09; far = 3200.;
  } else if (scene == 3) {
    look = Look(normalize(vec3(0.12, 0.085, 1.)), vec3(2.3, 0.86, 0.26), vec3(0.13, 0.2, 0.46), vec3(1.25, 0.5, 0.27), vec3(1.1, 0.46, 0.3), 2600., 0.85, 0.);
    from = vec3(0, 7, 0); tilt = 0.05; exposure = 0.42;
  } else if (scene == 4) {
    look = Look(normalize(vec3(0.5, 0.3, -0.5)), vec3(0.2, 0.24, 0.36), vec3(0.012, 0.02, 0.055), vec3(0.1, 0.11, 0.2), vec3(0.06, 0.075, 0.15), 1700., 0., 46.);
    tilt = 0.26; exposure = 0.62;
  } else if (scene == 6) {
    look = Look(normalize(vec3(0.55, 0.13, 0.85)), vec3(2., 0.86, 0.44), vec3(0.2, 0.26, 0.5), vec3(1.15, 0.62, 0.46), vec3(0.9, 0.52, 0.48), 1700., 0.6, 46.);
  }
  float turned = atan(look.sun.z, look.sun.x) + light.x;
  look.sun = normalize(vec3(cos(turned) * length(look.sun.xz), look.sun.y * (1. + light.y), sin(turned) * length(look.sun.xz)));
  look.clouds = clamp(look.clouds + light.z, 0., 1.);
  vec3 warmth = vec3(1. + light.w, 1., 1. - light.w);
  look.sunColor *= warmth;
  look.horizon *= mix(vec3(1), warmth, 0.6);
  look.fog *= mix(vec3(1), warmth, 0.6);
  if (isCoarse) {
    vec3 ray = normalize(vec3(uv, 1.75));
    ray.yz = mat2(cos(tilt), -sin(tilt), sin(tilt), cos(tilt)) * ray.yz;
    color = vec4(march(from, ray, 1., far, 14. / size.y, 8));
    return;
  }
  float start = 1.;
  if (hasCoarse) {
    ivec2 last = textureSize(coarse, 0) - 1, at = ivec2(gl_FragCoord.xy / size * vec2(last + 1));
    start = far;
    for (int y = -1; y < 2; y++) for (int x = -1; x < 2; x++)
      start = min(start, texelFetch(coarse, clamp(at + ivec2(x, y), ivec2(0), last), 0).x);
    start = max(1., start * 0.94);
    vec3 ray = normalize(vec3(uv, 1.75));
    ray.yz = mat2(cos(tilt), -sin(tilt), sin(tilt), cos(tilt)) * ray.yz;
    for (int i = 0; i < 40 && start > 1.; i++) {
      vec3 p = from + start * ray;
      if (p.y - ground(p.xz, 8) > 0.003 * start) break;
      start = max(1., start * 0.97);
    }
  }
  for (int s = 0; s < 2; s++) {
    vec2 q = uv + (vec2(s, s) - 0.5) / size.y;
    vec3 ray = normalize(vec3(q.x, q.y, 1.75));
    ray.yz = mat2(cos(tilt), -sin(tilt), sin(tilt), cos(tilt)) * ray.yz;
    float toWater = ray.y < 0. ? (look.waterLevel - from.y) / ray.y : 1e9;
    vec3 c;
    if (scene == 3) c = toWater < 2e4 ? water(from, ray, toWater, far) : sky(ray);
    else {
      float t = march(from, ray, start, min(far, toWater), 0.0012, 8);
      c = toWater < far && t >= toWater ? water(from, ray, toWater, far) : land(from, ray, t, far);
    }
    total += film(c * exposure);
  }
  total /= 2.;
  total = mix(total, total * total * (3. - 2. * total), 0.4);
  total = mix(vec3(dot(total, vec3(0.3, 0.59, 0.11))), total, 1.12);
  total *= 1. - 0.1 * dot(uv, uv) * 0.6;
  color = vec4(total + (hash(gl_FragCoord.xy) - 0.5) * 0.018, 1);
}
