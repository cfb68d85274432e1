/** A full-screen pass that applies the player's brightness, contrast and gamma. */
export const COLOR_GRADE_SHADER = {
  name: 'ColorGrade',
  uniforms: {
    tDiffuse: { value: null },
    brightness: { value: 0 },
    contrast: { value: 0 },
    gamma: { value: 1 },
  },
  vertexShader: /* glsl */ `
    varying vec2 vUv;
    void main() {
      vUv = uv;
      gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
    }
  `,
  fragmentShader: /* glsl */ `
    uniform sampler2D tDiffuse;
    uniform float brightness;
    uniform float contrast;
    uniform float gamma;
    varying vec2 vUv;
    void main() {
      vec4 texel = texture2D(tDiffuse, vUv);
      vec3 color = (texel.rgb + brightness - 0.5) * (1.0 + contrast) + 0.5;
      gl_FragColor = vec4(pow(max(color, 0.0), vec3(1.0 / max(gamma, 0.001))), texel.a);
    }
  `,
};
