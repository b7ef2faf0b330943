namespace Game.Battle;

/// <summary>The pool of floating texts. It keeps the street readable by showing only so many at once.</summary>
public sealed class FloatingTexts
{
    public const int MostAtOnce = 12;

    // Taken in turn, so that hits in quick succession fan out instead of covering each other.
    private static readonly Vector2[] Leaps = [new(-10, -90), new(62, -46), new(-66, -36), new(40, -128), new(-56, -134)];

    private readonly Node _root = new("FloatingTexts");
    private readonly Queue<HUDIconText> _idle = new();
    private readonly List<HUDIconText> _showing = [];
    private int _nextLeap;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<HUDIconText> Showing => _showing;

    public void Show(in HUDModelBase model)
    {
        if (_showing.Count >= MostAtOnce)
        {
            if (model.IsPlainHit && NewestPlainHitOn(model.spriteID) is { } sum)
            {
                sum.AddDamage(model.Damage);
                return;
            }

            Recycle(_showing[0]);
        }

        var text = _idle.TryDequeue(out var idle) ? idle : Create();
        _showing.Add(text);
        _nextLeap = _showing.Count == 1 ? 0 : (_nextLeap + 1) % Leaps.Length;
        text.Refresh(model, Leaps[_nextLeap]);
    }

    public void Clear()
    {
        _root.DestroyChildren();
        _idle.Clear();
        _showing.Clear();
    }

    private HUDIconText? NewestPlainHitOn(int spriteID) =>
        _showing.FindLast(text => text.hudModel.IsPlainHit && text.hudModel.spriteID == spriteID && spriteID != HUDModelBase.NoSprite);

    private HUDIconText Create()
    {
        var text = new Node("HUD_IconAndText", _root).Add<HUDIconText>();
        text.Ended += Recycle;
        return text;
    }

    private void Recycle(HUDIconText text)
    {
        text.Hide();
        _showing.Remove(text);
        _idle.Enqueue(text);
    }
}
