/*
 * Compiles the model shader for one combination of features and feeds it a view's matrix and fog.
 * The constructor turns the flags into preprocessor symbols that select parts of the two sources,
 * then looks up the uniforms. Use activates the program and sends the view; the renderer calls it
 * when it switches variants. The vertex shader does the stretching, skinning, fog and overlay,
 * which leaves one multiplication and addition per pixel.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One variant of the model shader.</summary>
internal sealed class ModelShader
{
    /// <summary>A backdrop's fog at the ground, how it thins out with height, and what always remains.</summary>
    public const float BackdropGroundFog = 0.9f, BackdropFogPerMetre = 0.08f, BackdropMinFog = 0.12f;

    /// <summary>
    /// The stretch side packs three base-3 digits for x, y and z, each less 1: 14 has the digits 2,
    /// 1, 1 and gives (1, 0, 0), so the vertex moves by half the stretch along x, while 13 stays
    /// put. Stretching precedes skinning, so it acts in the model's unposed space. A bone takes
    /// three rows of the pose texture: with pose offset 30, bone 2 reads rows 36 to 38. The 0.12 in
    /// the backdrop's fog repeats BackdropMinFog and has to change with it.
    /// </summary>
    private const string VertexSource = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 color;
        layout(location = 2) in vec4 bones;             // two bone indices, weight of the second, stretch side
        layout(location = 3) in vec2 texCoord;

        layout(location = 4) in vec4 worldX;             // per-instance attributes from here on
        layout(location = 5) in vec4 worldY;
        layout(location = 6) in vec4 worldZ;
        layout(location = 7) in vec3 stretch;
        layout(location = 8) in vec4 tilingAndOffset;
        layout(location = 9) in vec4 overlay;
        layout(location = 10) in vec4 tint;
        layout(location = 11) in int poseOffset;

        uniform mat4 viewProjection;
        uniform vec4 fog;
        uniform vec4 fogParams;                          // fog amount = x * depth + y, or for a backdrop z * height + w
        out vec4 colorScale;

        #ifdef Textured
        out vec4 colorOffset;
        out vec2 uv;
        #endif

        #ifdef Bones
        uniform samplerBuffer poses;

        vec3 skin(float bone, vec4 p)
        {
            int row = poseOffset + int(bone) * 3;
            return vec3(dot(texelFetch(poses, row), p), dot(texelFetch(poses, row + 1), p), dot(texelFetch(poses, row + 2), p));
        }
        #endif

        void main()
        {
            vec4 local = vec4(position, 1.0);

            #ifdef Stretch
            vec3 side = mod(floor(bones.w / vec3(1.0, 3.0, 9.0)), 3.0) - 1.0;
            local.xyz += side * stretch * 0.5;
            #endif

            #ifdef Bones
            vec3 skinned = skin(bones.x, local);
            if (bones.z > 0.0)                           // few vertices follow two bones
            {
                skinned = mix(skinned, skin(bones.y, local), bones.z / 255.0);
            }

            local.xyz = skinned;
            #endif

            gl_Position = viewProjection * vec4(dot(worldX, local), dot(worldY, local), dot(worldZ, local), 1.0);

            // Pixel colour = texel * colorScale + colorOffset. Overlay and fog are folded into both here, once per vertex.
            #ifdef Backdrop
            float fogAmount = clamp(dot(worldY, local) * fogParams.z + fogParams.w, 0.12, 1.0) * fog.a;
            #else
            float fogAmount = clamp(gl_Position.w * fogParams.x + fogParams.y, 0.0, fog.a);
            #endif
            vec4 base = color * tint;
            vec3 fogColor = fog.rgb * fogAmount;
            colorScale = vec4(base.rgb * (1.0 - overlay.a) * (1.0 - fogAmount), base.a);
            vec4 additive = vec4((overlay.rgb * (1.0 - fogAmount) + fogColor) * base.a, 0.0);

            #ifdef Textured
            colorOffset = additive;
            uv = texCoord * tilingAndOffset.xy + tilingAndOffset.zw;
            #else
            colorScale += additive;
            #endif
        }
        """;

    /// <summary>
    /// The texture's colour has to be multiplied by its alpha already, since only the offset is
    /// scaled by texel.a here. Where a texel is fully transparent, fog and overlay therefore add
    /// nothing. Without a texture the vertex shader has already added the offset.
    /// </summary>
    private const string FragmentSource = """
        in vec4 colorScale;
        out vec4 fragColor;

        #ifdef Textured
        in vec4 colorOffset;
        in vec2 uv;
        uniform sampler2D image;
        #endif

        void main()
        {
            #ifdef Textured
            vec4 texel = texture(image, uv);
            fragColor = vec4(texel.rgb * colorScale.rgb + colorOffset.rgb * texel.a, texel.a * colorScale.a);
            #else
            fragColor = colorScale;
            #endif
        }
        """;

    private readonly Shader _shader;
    private readonly int _viewProjection, _fog, _fogParams;

    public ModelShader(GL gl, ModelFeatures features)
    {
        // Flags are written as "Bones, Textured", which splits into the two symbols that the
        // sources test with #ifdef. Renaming a feature without its #ifdef would silently drop that
        // code. None is passed as an empty list, not as a symbol.
        string names = features.ToString();
        _shader = new Shader(gl, VertexSource, FragmentSource, features == ModelFeatures.None ? [] : names.Split(", "));
        _viewProjection = _shader.GetUniformLocation("viewProjection");
        _fog = _shader.GetUniformLocation("fog");
        _fogParams = _shader.GetUniformLocation("fogParams");
        // Setting a uniform affects the program in use, so this has to come before the sampler is
        // assigned.
        _shader.Use();
        if (features.HasFlag(ModelFeatures.Bones))
        {
            // Unit 1 is where the renderer binds the poses. The assignment stays with the program,
            // so once is enough.
            _shader.Set(_shader.GetUniformLocation("poses"), 1);
        }
    }

    public void Use(in RenderView view)
    {
        _shader.Use();
        _shader.Set(_viewProjection, view.ViewProjection);
        // An end that is not beyond the start turns fog off through an alpha of 0, which limits
        // the distance fog and scales the backdrop's.
        _shader.Set(_fog, new Vector4(view.FogColor.R, view.FogColor.G, view.FogColor.B, view.FogEnd > view.FogStart ? view.FogColor.A : 0));
        // The lower bound avoids a division by zero when start and end coincide.
        float perMetre = 1 / MathF.Max(0.001f, view.FogEnd - view.FogStart);
        // Both kinds of fog are a line, slope * value + offset. A start of 20 and an end of 120
        // give 0.01 and -0.2, so depth 70 has 0.5 fog, capped by the fog's alpha. For a backdrop,
        // height 5 gives 0.9 - 0.4 = 0.5, and from 9.75 up the minimum of 0.12 holds, each times
        // the alpha.
        _shader.Set(_fogParams, new Vector4(perMetre, -view.FogStart * perMetre, -BackdropFogPerMetre, BackdropGroundFog));
    }
}
