using static Game.UI.RedpointNode;

namespace Game.UI;

/// <summary>Why the tabs of the dock light up. A feature adds its own in a step of <see cref="GamePhase.Start"/>.</summary>
public sealed class MainTabRedpoints : SingletonObject<MainTabRedpoints>
{
    private readonly List<Func<ePointType?>>[] _reasons = Array.ConvertAll(Enum.GetValues<MainTab>(), _ => new List<Func<ePointType?>>());

    /// <summary>The condition is asked twice a second while the tab is unlocked.</summary>
    public void Add(MainTab tab, Func<bool> condition) => Add(tab, () => PointFor(condition()));

    /// <summary>For a reason that may be no more than a video.</summary>
    public void Add(MainTab tab, Func<ePointType?> point) => _reasons[(int)tab].Add(point);

    /// <summary>The red dot if any reason gives one, the video icon if only videos wait, or null.</summary>
    public ePointType? PointOf(MainTab tab)
    {
        ePointType? point = null;
        foreach (var reason in _reasons[(int)tab])
        {
            point = reason() ?? point;
            if (point == ePointType.Redpoint)
            {
                break;
            }
        }

        return point;
    }
}
