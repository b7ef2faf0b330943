/*
 * Steps to the next picture whenever the gathered time exceeds one picture's share of a second,
 * and starts over after the last.
 */
namespace Game.Battle;

/// <summary>Shows pictures in turn on the node's <see cref="SpriteRenderer"/>, never skipping one.</summary>
public sealed class SpriteRendererAnim(IReadOnlyList<Sprite> sprites) : Component
{
    private SpriteRenderer? _renderer;
    private float _gathered;
    private int _index;

    public int fps { get; set; } = 2;

    protected override void OnStart()
    {
        _renderer = sprites.Count > 0 ? Node.Get<SpriteRenderer>() : null;
        _renderer?.Sprite = sprites[0];
    }

    protected override void OnUpdate()
    {
        _gathered += Time.Delta;
        if (_renderer != null && _gathered > 1f / fps)
        {
            // The surplus is kept: at 2 fps, 0.6 s gathered leaves 0.1 s towards the next picture.
            _gathered -= 1f / fps;
            _index = (_index + 1) % sprites.Count;
            _renderer.Sprite = sprites[_index];
        }
    }
}
