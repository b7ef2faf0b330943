using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

/// <summary>Collects quads in window pixels and sends them in as few calls as texture, shading and clipping allow.</summary>
internal sealed class Batcher : IDisposable
{
    private const int Capacity = 4096;

    private static readonly int[] QuadIndices = [0, 1, 2, 0, 2, 3];

    private readonly GraphicsDevice _device;
    private readonly VertexPositionColorTexture[] _vertices = new VertexPositionColorTexture[Capacity * 4];
    private readonly short[] _indices = new short[Capacity * 6];
    private readonly RasterizerState _rasterizer = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly BlendState _noColor = new() { ColorWriteChannels = ColorWriteChannels.None };
    private readonly Dictionary<(int, StencilOperation), DepthStencilState> _stencils = [];
    private readonly SpriteEffect _plain;
    private Effect? _greyAndFlash;
    private Effect? _cutout;
    private Texture2D? _texture;
    private Vector2 _shading;
    private Rect _scissor;
    private (int Level, StencilOperation Operation) _stencil;
    private int _quads;

    public Batcher(GraphicsDevice device)
    {
        _device = device;
        _plain = new SpriteEffect(device);
        for (var i = 0; i < _indices.Length; i++)
        {
            _indices[i] = (short)(i / 6 * 4 + QuadIndices[i % 6]);
        }
    }

    public int DrawCalls { get; set; }

    /// <summary>Draws only within the scissor and where the stencil holds the level; any operation but Keep draws no colour.</summary>
    public void SetClip(Rect scissor, int level, StencilOperation operation = StencilOperation.Keep)
    {
        if (scissor == _scissor && (level, operation) == _stencil)
        {
            return;
        }

        Flush();
        (_scissor, _stencil) = (scissor, (level, operation));
    }

    /// <summary>Room for the four corners of a quad; the shading is the amounts of grey and of flash.</summary>
    public Span<VertexPositionColorTexture> Add(Texture2D texture, Vector2 shading)
    {
        if (texture != _texture || shading != _shading || _quads == Capacity)
        {
            Flush();
            (_texture, _shading) = (texture, shading);
        }
        return _vertices.AsSpan(4 * _quads++, 4);
    }

    public void Flush()
    {
        var quads = _quads;
        _quads = 0;
        if (quads == 0 || _scissor.IsEmpty)
        {
            return;
        }

        var writesMask = _stencil.Operation != StencilOperation.Keep;
        _device.BlendState = writesMask ? _noColor : BlendState.AlphaBlend;
        _device.DepthStencilState = _stencil.Level == 0 && !writesMask ? DepthStencilState.None : StencilState();
        _device.RasterizerState = _rasterizer;
        _device.ScissorRectangle = new Xna.Rectangle((int)_scissor.X, (int)_scissor.Y, (int)_scissor.Width, (int)_scissor.Height);
        _plain.CurrentTechnique.Passes[0].Apply();
        if (writesMask)
        {
            Apply(_cutout ??= Shaders.Compile(_device, Shaders.Cutout), new Vector2(0.5f, 0));
        }
        else if (_shading != Vector2.Zero)
        {
            Apply(_greyAndFlash ??= Shaders.Compile(_device, Shaders.GreyAndFlash), _shading);
        }

        _device.Textures[0] = _texture;
        _device.SamplerStates[0] = SamplerState.LinearClamp;
        _device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, _vertices, 0, quads * 4, _indices, 0, quads * 2);
        DrawCalls++;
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

    private DepthStencilState StencilState()
    {
        if (_stencils.TryGetValue(_stencil, out var state))
        {
            return state;
        }

        return _stencils[_stencil] = new DepthStencilState
        {
            DepthBufferEnable = false,
            StencilEnable = true,
            StencilFunction = CompareFunction.Equal,
            ReferenceStencil = _stencil.Level,
            StencilPass = _stencil.Operation,
        };
    }
}
