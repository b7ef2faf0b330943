using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

/// <summary>Collects a frame's quads in window pixels and sends them in as few calls as texture, shading and clipping allow.</summary>
internal sealed class Batcher : IDisposable
{
    // Indices are 16 bits wide.
    private const int MostQuadsPerCall = 4096;

    private static readonly int[] QuadIndices = [0, 1, 2, 0, 2, 3];

    private readonly GraphicsDevice _device;
    private readonly List<Call> _calls = [];
    private readonly short[] _indices = new short[MostQuadsPerCall * 6];
    private readonly RasterizerState _rasterizer = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly BlendState _noColor = new() { ColorWriteChannels = ColorWriteChannels.None };
    private readonly Dictionary<(int, StencilOperation), DepthStencilState> _stencils = [];
    private readonly SpriteEffect _plain;
    private Effect? _greyAndFlash;
    private Effect? _cutout;
    private VertexPositionColorTexture[] _vertices = new VertexPositionColorTexture[MostQuadsPerCall * 4];
    private Call _call;

    public Batcher(GraphicsDevice device)
    {
        _device = device;
        _plain = new SpriteEffect(device);
        for (var i = 0; i < _indices.Length; i++)
        {
            _indices[i] = (short)(i / 6 * 4 + QuadIndices[i % 6]);
        }
    }

    /// <summary>How many calls the last frame took.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Draws only within the scissor and where the stencil holds the level; any operation but Keep draws no colour.</summary>
    public void SetClip(Rect scissor, int level, StencilOperation operation = StencilOperation.Keep)
    {
        if (scissor != _call.Scissor || (level, operation) != _call.Stencil)
        {
            Next(_call with { Scissor = scissor, Stencil = (level, operation) });
        }
    }

    /// <summary>Room for the four corners of a quad; the shading is the amounts of grey and of flash.</summary>
    public Span<VertexPositionColorTexture> Add(Texture2D texture, Vector2 shading)
    {
        if (texture != _call.Texture || shading != _call.Shading || _call.Quads == MostQuadsPerCall)
        {
            Next(_call with { Texture = texture, Shading = shading });
        }

        var start = 4 * (_call.First + _call.Quads++);
        if (start == _vertices.Length)
        {
            Array.Resize(ref _vertices, 2 * start);
        }

        return _vertices.AsSpan(start, 4);
    }

    /// <summary>Draws everything that has been added since the last time.</summary>
    public void Send()
    {
        Next(default);
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(_calls))
        {
            Send(call);
        }

        DrawCalls = _calls.Count;
        _calls.Clear();
        _call = default;
    }

    public void Dispose()
    {
        GraphicsResource?[] resources = [_plain, _greyAndFlash, _cutout, _rasterizer, _noColor, .. _stencils.Values];
        foreach (var resource in resources)
        {
            resource?.Dispose();
        }
    }

    private static void Apply(Effect effect, Vector2 amount)
    {
        effect.Parameters[Shaders.Amount].SetValue(new Xna.Vector4(amount.X, amount.Y, 0, 0));
        effect.CurrentTechnique.Passes[0].Apply();
    }

    private void Next(Call call)
    {
        if (_call.Quads > 0 && !_call.Scissor.IsEmpty)
        {
            _calls.Add(_call);
        }

        _call = call with { First = _call.First + _call.Quads, Quads = 0 };
    }

    private void Send(in Call call)
    {
        var writesMask = call.Stencil.Operation != StencilOperation.Keep;
        _device.BlendState = writesMask ? _noColor : BlendState.AlphaBlend;
        _device.DepthStencilState = call.Stencil.Level == 0 && !writesMask ? DepthStencilState.None : StateOf(call.Stencil);
        _device.RasterizerState = _rasterizer;
        var scissor = call.Scissor;
        _device.ScissorRectangle = new Xna.Rectangle((int)scissor.X, (int)scissor.Y, (int)scissor.Width, (int)scissor.Height);
        _plain.CurrentTechnique.Passes[0].Apply();
        if (writesMask)
        {
            Apply(_cutout ??= Shaders.Compile(_device, Shaders.Cutout), new Vector2(0.5f, 0));
        }
        else if (call.Shading != Vector2.Zero)
        {
            Apply(_greyAndFlash ??= Shaders.Compile(_device, Shaders.GreyAndFlash), call.Shading);
        }

        _device.Textures[0] = call.Texture;
        _device.SamplerStates[0] = SamplerState.LinearClamp;
        _device.DrawUserIndexedPrimitives(
            PrimitiveType.TriangleList, _vertices, 4 * call.First, 4 * call.Quads, _indices, 0, 2 * call.Quads);
    }

    private DepthStencilState StateOf((int Level, StencilOperation Operation) stencil)
    {
        if (_stencils.TryGetValue(stencil, out var state))
        {
            return state;
        }

        return _stencils[stencil] = new DepthStencilState
        {
            DepthBufferEnable = false,
            StencilEnable = true,
            StencilFunction = CompareFunction.Equal,
            ReferenceStencil = stencil.Level,
            StencilPass = stencil.Operation,
        };
    }

    private record struct Call(
        Texture2D? Texture, Vector2 Shading, Rect Scissor, (int Level, StencilOperation Operation) Stencil, int First, int Quads);
}
