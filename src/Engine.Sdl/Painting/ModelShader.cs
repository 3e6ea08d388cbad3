using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What a model needs beyond the least. Each combination has a shader of its own: triangles decide the speed.</summary>
[Flags]
internal enum ModelParts
{
    None = 0,

    /// <summary>It has bones.</summary>
    Bones = 1,

    /// <summary>It is larger than it was made, with ends that keep their shape.</summary>
    Stretch = 2,

    /// <summary>Only a part of it shows its own colours.</summary>
    Fill = 4,

    /// <summary>Its colours come from a picture.</summary>
    Picture = 8,
}

/// <summary>The shader of models, for one combination of parts.</summary>
internal sealed class ModelShader
{
    private const string VertexSource = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 color;
        layout(location = 2) in vec4 bones;             // first, second, share of the second, side
        layout(location = 3) in vec2 surface;

        layout(location = 4) in vec4 right;             // these belong to the figure
        layout(location = 5) in vec4 up;
        layout(location = 6) in vec4 forward;
        layout(location = 7) in vec4 stretchAndFill;
        layout(location = 8) in vec4 tilingAndOffset;
        layout(location = 9) in vec4 cover;
        layout(location = 10) in vec4 tint;
        layout(location = 11) in vec4 empty;
        layout(location = 12) in int pose;

        uniform mat4 camera;
        uniform vec4 fog;
        uniform vec4 fogReach;                          // share for each metre, and at the eye
        out vec4 shade;

        #ifdef Picture
        out vec4 glow;
        out vec2 point;
        #endif

        #ifdef Fill
        out vec4 emptyShade;
        out vec4 emptyGlow;
        out float filled;
        #endif

        #ifdef Bones
        uniform samplerBuffer poses;

        vec3 moveWith(float bone, vec4 point)
        {
            int row = pose + int(bone) * 3;
            return vec3(dot(texelFetch(poses, row), point), dot(texelFetch(poses, row + 1), point), dot(texelFetch(poses, row + 2), point));
        }
        #endif

        void main()
        {
            vec4 place = vec4(position, 1.0);

            #ifdef Stretch
            vec3 side = mod(floor(bones.w / vec3(1.0, 3.0, 9.0)), 3.0) - 1.0;
            place.xyz += side * stretchAndFill.xyz * 0.5;
            #endif

            #ifdef Bones
            place.xyz = mix(moveWith(bones.x, place), moveWith(bones.y, place), bones.z / 255.0);
            #endif

            gl_Position = camera * vec4(dot(right, place), dot(up, place), dot(forward, place), 1.0);

            // The colour of a pixel is its own times the shade, plus the glow: cover and fog are worked out here, once a corner.
            float misty = clamp(gl_Position.w * fogReach.x + fogReach.y, 0.0, fog.a);
            vec4 own = color * tint;
            vec3 added = fog.rgb * misty;
            shade = vec4(own.rgb * (1.0 - cover.a) * (1.0 - misty), own.a);
            vec4 light = vec4((cover.rgb * (1.0 - misty) + added) * own.a, 0.0);

            #ifdef Fill
            emptyShade = vec4(own.rgb * (1.0 - empty.a) * (1.0 - misty), own.a);
            emptyGlow = vec4((empty.rgb * (1.0 - misty) + added) * own.a, 0.0);
            filled = stretchAndFill.w - surface.x;
            #endif

            #ifdef Picture
            glow = light;
            point = surface * tilingAndOffset.xy + tilingAndOffset.zw;
            #else
            shade += light;
            #ifdef Fill
            emptyShade += emptyGlow;
            #endif
            #endif
        }
        """;

    private const string FragmentSource = """
        in vec4 shade;
        out vec4 pixel;

        #ifdef Picture
        in vec4 glow;
        in vec2 point;
        uniform sampler2D image;
        #endif

        #ifdef Fill
        in vec4 emptyShade;
        in vec4 emptyGlow;
        in float filled;
        #endif

        void main()
        {
            vec4 seen = shade;
            #ifdef Fill
            seen = filled >= 0.0 ? shade : emptyShade;
            #endif

            #ifdef Picture
            vec4 light = glow;
            #ifdef Fill
            light = filled >= 0.0 ? glow : emptyGlow;
            #endif
            vec4 texel = texture(image, point);
            seen = vec4(texel.rgb * seen.rgb + light.rgb * texel.a, texel.a * seen.a);
            #endif

            pixel = seen;
        }
        """;

    private readonly Shader shader;
    private readonly int camera, fog, fogReach;

    public ModelShader(GL gl, ModelParts parts)
    {
        string names = parts.ToString();
        shader = new Shader(gl, VertexSource, FragmentSource, parts == ModelParts.None ? [] : names.Split(", "));
        (camera, fog, fogReach) = (shader.Find("camera"), shader.Find("fog"), shader.Find("fogReach"));
        shader.Use();
        if (parts.HasFlag(ModelParts.Bones))
        {
            shader.Set(shader.Find("poses"), 1);
        }
    }

    public void Use(in View view)
    {
        shader.Use();
        shader.Set(camera, view.Matrix);
        shader.Set(fog, new Vector4(view.Fog.R, view.Fog.G, view.Fog.B, view.FogTo > view.FogFrom ? view.Fog.A : 0));
        float perMetre = 1 / MathF.Max(0.001f, view.FogTo - view.FogFrom);
        shader.Set(fogReach, new Vector4(perMetre, -view.FogFrom * perMetre, 0, 0));
    }
}
