using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Drawing;

/// <summary>Pixel shaders from GLSL text, wrapped in MonoGame's effect format here because its compiler does not run everywhere.</summary>
internal static class Shaders
{
    /// <summary>The one parameter of every shader, a vec4.</summary>
    public const string Amount = "Amount";

    /// <summary>Amount.x drains the colour, Amount.y fills the shape with white.</summary>
    public const string GreyAndFlash = """
        vec4 c = texture2D(ps_s0, vTexCoord0.xy) * vFrontColor;
        vec3 drained = mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), Amount.x);
        gl_FragColor = vec4(mix(drained, vec3(c.a), Amount.y), c.a);
        """;

    /// <summary>Keeps only pixels at least as opaque as Amount.x, for writing masks.</summary>
    public const string Cutout = """
        if (texture2D(ps_s0, vTexCoord0.xy).a < Amount.x) discard;
        gl_FragColor = vec4(0.0);
        """;

    /// <summary>An effect with a pixel shader only: the vertex shader applied before it stays in place.</summary>
    public static Effect Compile(GraphicsDevice device, string body)
    {
        var code = Encoding.ASCII.GetBytes($$"""
            #ifdef GL_ES
            precision mediump float;
            #endif
            uniform sampler2D ps_s0;
            uniform vec4 ps_uniforms_vec4[1];
            #define Amount ps_uniforms_vec4[0]
            varying vec4 vFrontColor;
            varying vec4 vTexCoord0;
            void main() {
            {{body}}
            }

            """);
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        var cacheKey = code.Aggregate(17, (hash, next) => unchecked(hash * 31 + next));
        byte[] signature = [.. "MGFX"u8];

        Write(writer, signature, Bytes(11, 0), cacheKey); // format version, OpenGL
        Write(writer, 1, "ps_uniforms_vec4", (short)16, 1, 0, (short)0); // the constant buffer
        Write(writer, 1, Bytes(0), "inline", "main", code.Length, code); // the pixel shader
        Write(writer, Bytes(1, 0, 0, 0, 0), "ps_s0", Bytes(1, 1, 0, 0)); // its sampler and buffer, no attributes
        Write(writer, 2, Bytes(1, 3), Amount, "", 0, Bytes(1, 4), 0, 0, 0, 0, 0, 0); // parameters: a vec4 of zeros
        Write(writer, Bytes(3, 7), "Texture", "", 0, Bytes(0, 0), 0, 0); // and the texture
        Write(writer, 1, "T", 0, 1, "P", 0, -1, 0, Bytes(0, 0, 0), signature); // one technique of one pass
        return new Effect(device, stream.ToArray());
    }

    private static byte[] Bytes(params byte[] values) => values;

    private static void Write(BinaryWriter writer, params object[] fields)
    {
        foreach (var field in fields)
        {
            switch (field)
            {
                case byte[] bytes: writer.Write(bytes); break;
                case string text: writer.Write(text); break;
                case short number: writer.Write(number); break;
                default: writer.Write((int)field); break;
            }
        }
    }
}
