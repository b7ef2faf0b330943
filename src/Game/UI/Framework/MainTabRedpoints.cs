namespace Game.UI;

/// <summary>Why the tabs of the dock light up. A feature adds its own in a step of <see cref="GamePhase.Start"/>.</summary>
public sealed class MainTabRedpoints : SingletonObject<MainTabRedpoints>
{
    private readonly List<Func<bool>>[] _reasons = Array.ConvertAll(Enum.GetValues<MainTab>(), _ => new List<Func<bool>>());

    /// <summary>The condition is asked twice a second while the tab is unlocked.</summary>
    public void Add(MainTab tab, Func<bool> condition) => _reasons[(int)tab].Add(condition);

    public bool IsLit(MainTab tab) => _reasons[(int)tab].Exists(static condition => condition());
}
