/*
 * Gathers quads into one vertex array as runs that share texture, shading, scissor and stencil;
 * SetClip and Add go through Next to close a run whenever one of these changes. Send closes the
 * last run and draws the runs in order, or first has Regroup spread their quads over fewer calls,
 * with DrawnTiles telling how early a quad may go. Send leaves the clip at its default, so SetClip
 * has to come before the next quads, or Next drops them with their empty scissor.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

/// <summary>
/// Collects a frame's quads in window pixels and sends them in as few calls as texture, shading and clipping allow. A quad joins an
/// earlier call when nothing in between lies under it: a list of cards then takes a call for each texture, not for each card.
/// </summary>
internal sealed class Batcher : IDisposable
{
    // Indices are 16 bits wide.
    private const int MostQuadsPerCall = 4096;

    // Sorting costs more than so few calls.
    private const int FewCalls = 40;

    /// <summary>
    /// Two triangles that share the diagonal from corner 0 to corner 2, so the corners must be
    /// written in order around the quad.
    /// </summary>
    private static readonly int[] QuadIndices = [0, 1, 2, 0, 2, 3];

    private readonly GraphicsDevice _device;
    private readonly DrawnTiles _tiles = new();
    private readonly List<Call> _runs = [];
    private readonly List<Call> _calls = [];
    private readonly short[] _indices = new short[MostQuadsPerCall * 6];
    private readonly RasterizerState _rasterizer = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly BlendState _noColor = new() { ColorWriteChannels = ColorWriteChannels.None };
    private readonly Dictionary<(int, StencilOperation), DepthStencilState> _stencils = [];
    private readonly SpriteEffect _plain;
    private Effect? _greyAndFlash;
    private Effect? _cutout;
    private VertexPositionColorTexture[] _added = new VertexPositionColorTexture[MostQuadsPerCall * 4];
    /// <summary>
    /// Filled by Regroup alone: the quads of _added, copied so that those of a call are neighbours.
    /// </summary>
    private VertexPositionColorTexture[] _vertices = [];
    /// <summary>
    /// For each quad in _added the index of its call, or -1 if the clip leaves nothing of it.
    /// </summary>
    private int[] _callOf = [];
    /// <summary>
    /// The run still being filled; it is not in _runs until Next closes it.
    /// </summary>
    private Call _run;
    private Rect _window;

    public Batcher(GraphicsDevice device)
    {
        _device = device;
        _plain = new SpriteEffect(device);
        for (var i = 0; i < _indices.Length; i++)
        {
            // Index 7 is the second one of quad 1: 7 / 6 * 4 + 1 = 5. The highest, 4095 * 4 + 3 =
            // 16383, still fits a short.
            _indices[i] = (short)(i / 6 * 4 + QuadIndices[i % 6]);
        }
    }

    /// <summary>How many calls the last frame took.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Draws only within the scissor and where the stencil holds the level; any operation but Keep draws no colour.</summary>
    public void SetClip(Rect scissor, int level, StencilOperation operation = StencilOperation.Keep)
    {
        if (scissor != _run.Scissor || (level, operation) != _run.Stencil)
        {
            Next(_run with { Scissor = scissor, Stencil = (level, operation) });
        }
    }

    /// <summary>Room for the four corners of a quad; the shading is the amounts of grey and of flash.</summary>
    public Span<VertexPositionColorTexture> Add(Texture2D texture, Vector2 shading)
    {
        // The span points into _added, so it must be filled before the next Add, which may move
        // the array.
        if (texture != _run.Texture || shading != _run.Shading)
        {
            Next(_run with { Texture = texture, Shading = shading });
        }

        var start = 4 * (_run.First + _run.Quads++);
        // Quads are added one by one and the length is a multiple of four, so the end is met
        // exactly.
        if (start == _added.Length)
        {
            Array.Resize(ref _added, 2 * start);
        }

        return _added.AsSpan(start, 4);
    }

    /// <summary>Draws everything that has been added since the last time.</summary>
    public void Send()
    {
        // Without this the last run would be missing from _runs.
        Next(default);
        // A run beyond the limit must be regrouped however few runs there are, as _indices reaches
        // no further; Takes then splits it.
        var isSorted = _runs.Count > FewCalls || _runs.Exists(run => run.Quads > MostQuadsPerCall);
        if (isSorted)
        {
            Regroup();
        }

        var calls = isSorted ? _calls : _runs;
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(calls))
        {
            Send(call, isSorted ? _vertices : _added);
        }

        DrawCalls = calls.Count;
        _calls.Clear();
        _runs.Clear();
        // Puts First back to 0, so that the next quads overwrite _added from its start.
        _run = default;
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

    private void Next(Call run)
    {
        // Quads under an empty scissor stay in the array but belong to no run.
        if (_run.Quads > 0 && !_run.Scissor.IsEmpty)
        {
            _runs.Add(_run);
        }

        // The First and Quads passed in are ignored: a run starts right after the one before it,
        // dropped or not.
        _run = run with { First = _run.First + _run.Quads, Quads = 0 };
    }

    /// <summary>Finds each quad its call, and puts the quads of a call side by side.</summary>
    private void Regroup()
    {
        if (_vertices.Length < _added.Length)
        {
            (_vertices, _callOf) = (new VertexPositionColorTexture[_added.Length], new int[_added.Length / 4]);
        }

        _window = new Rect(0, 0, _device.Viewport.Width, _device.Viewport.Height);
        _tiles.Clear(_window.Size);
        foreach (ref readonly var run in CollectionsMarshal.AsSpan(_runs))
        {
            for (var quad = run.First; quad < run.First + run.Quads; quad++)
            {
                // This first pass only counts the quads of each call, since their places depend on
                // the counts of all earlier calls.
                _callOf[quad] = ChooseCall(run, _added.AsSpan(4 * quad, 4));
            }
        }

        var first = 0;
        var calls = CollectionsMarshal.AsSpan(_calls);
        // Turns counts into starts: calls of 3, 5 and 2 quads begin at 0, 3 and 8. Quads returns
        // to 0 to count again while copying.
        foreach (ref var call in calls)
        {
            (call.First, first, call.Quads) = (first, first + call.Quads, 0);
        }

        foreach (ref readonly var run in CollectionsMarshal.AsSpan(_runs))
        {
            for (var quad = run.First; quad < run.First + run.Quads; quad++)
            {
                if (_callOf[quad] >= 0)
                {
                    ref var call = ref calls[_callOf[quad]];
                    // Copying in the order of adding keeps overlapping quads within a call in
                    // their order.
                    _added.AsSpan(4 * quad, 4).CopyTo(_vertices.AsSpan(4 * (call.First + call.Quads++)));
                }
            }
        }
    }

    /// <summary>
    /// Picks the earliest call that may take the quad, or adds one at the end. If a card is in call
    /// 0 and its text in call 1, a second card on untouched tiles joins call 0; its text starts
    /// looking at 0, is refused for its texture, and joins call 1.
    /// </summary>
    private int ChooseCall(in Call run, ReadOnlySpan<VertexPositionColorTexture> quad)
    {
        var (min, max) = (Corner(quad[0]), Corner(quad[0]));
        foreach (ref readonly var vertex in quad[1..])
        {
            (min, max) = (Vector2.Min(min, Corner(vertex)), Vector2.Max(max, Corner(vertex)));
        }

        // What no scissor cuts is drawn as well without one.
        var scissor = run.Holds(min, max) ? _window : run.Scissor;
        (min, max) = (Vector2.Max(min, run.Scissor.Min), Vector2.Min(max, run.Scissor.Max));
        if (min.X >= max.X || min.Y >= max.Y)
        {
            return -1;
        }

        var calls = CollectionsMarshal.AsSpan(_calls);
        var chosen = _tiles.FirstFor(min, max);
        // Going later than the first allowed call is harmless to what lies beneath; going earlier
        // is not.
        while (chosen < calls.Length && !calls[chosen].Takes(run, scissor))
        {
            chosen++;
        }

        if (chosen == calls.Length)
        {
            _calls.Add(run with { Scissor = scissor, Quads = 0 });
        }

        // The span is fetched anew, as the Add above may have moved the list's storage.
        CollectionsMarshal.AsSpan(_calls)[chosen].Quads++;
        // Marks the box that FirstFor was last asked about, so no other FirstFor may come between.
        _tiles.Mark(chosen);
        return chosen;
    }

    private static Vector2 Corner(in VertexPositionColorTexture vertex) => new(vertex.Position.X, vertex.Position.Y);

    private void Send(in Call call, VertexPositionColorTexture[] vertices)
    {
        var writesMask = call.Stencil.Operation != StencilOperation.Keep;
        _device.BlendState = writesMask ? _noColor : BlendState.AlphaBlend;
        // With no mask around and none to write, the stencil need not be tested.
        _device.DepthStencilState = call.Stencil.Level == 0 && !writesMask ? DepthStencilState.None : StateOf(call.Stencil);
        _device.RasterizerState = _rasterizer;
        var scissor = call.Scissor;
        _device.ScissorRectangle = new Xna.Rectangle((int)scissor.X, (int)scissor.Y, (int)scissor.Width, (int)scissor.Height);
        _plain.CurrentTechnique.Passes[0].Apply();
        // A mask takes precedence over shading, since its colour is not written anyway.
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
        // Indices count from the vertex offset, so the same list serves a call wherever it starts:
        // one from quad 3 begins at vertex 12.
        _device.DrawUserIndexedPrimitives(
            PrimitiveType.TriangleList, vertices, 4 * call.First, 4 * call.Quads, _indices, 0, 2 * call.Quads);
    }

    /// <summary>
    /// Keeps one state for each pair, as a state cannot be changed once the device has used it. A
    /// pixel that a mask has raised no longer equals the level, so overlapping quads of that mask
    /// do not raise it twice.
    /// </summary>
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
        Texture2D? Texture, Vector2 Shading, Rect Scissor, (int Level, StencilOperation Operation) Stencil, int First, int Quads)
    {
        public readonly bool Holds(Vector2 min, Vector2 max) =>
            min.X >= Scissor.X && min.Y >= Scissor.Y && max.X <= Scissor.MaxX && max.Y <= Scissor.MaxY;

        /// <summary>
        /// The scissor is the one ChooseCall settled on, not the run's own, so uncut quads from
        /// differently clipped runs can meet in a call.
        /// </summary>
        public readonly bool Takes(in Call run, Rect scissor) =>
            ReferenceEquals(Texture, run.Texture) && Quads < MostQuadsPerCall && Scissor == scissor && Shading == run.Shading
            && Stencil == run.Stencil;
    }
}
