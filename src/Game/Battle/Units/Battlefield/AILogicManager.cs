namespace Game.Battle;

/// <summary>Owns the level components of one run: the flag centre first, then those that features have registered.</summary>
public sealed class AILogicManager
{
    private readonly List<ILevelComponent> _components =
        [new SpriteFlagCenter(), .. BattleHooks.GetInstance().LevelComponents.Select(make => make())];

    public void Update() => _components.ForEach(static component => component.Update());

    public void Reset() => _components.ForEach(static component => component.Reset());

    public void Release()
    {
        _components.ForEach(static component => component.Release());
        _components.Clear();
    }
}
