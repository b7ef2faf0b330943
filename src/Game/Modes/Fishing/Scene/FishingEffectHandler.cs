namespace Game.Modes.Fishing;

/// <summary>The effects over the water: those that pass by themselves, and one that lasts until another takes its place.</summary>
public sealed class FishingEffectHandler(EffectView passing, EffectView lasting)
{
    public void AddEffect(string name, Vector2 position) => Play(passing, name, position);

    public void AutoEffect(string name, Vector2 position)
    {
        TrashEffect();
        Play(lasting, name, position);
    }

    public void TrashEffect() => lasting.Stop();

    private static void Play(EffectView view, string name, Vector2 position)
    {
        (view.Effect, view.LocalPosition) = (name, position);
        view.Play();
    }
}
