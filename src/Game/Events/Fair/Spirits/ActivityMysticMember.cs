/*
 * Pairs a spirit's saved record with its table row, and derives from the run's level whether it
 * can be composed.
 */
using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>A spirit of one run of a theme.</summary>
public sealed class ActivityMysticMember(RTSMystic data, RTSActivityThemeItemData run)
{
    public HolyMagicelfItem Config { get; } = Rows<HolyMagicelfItem>.Get(data.Id);

    public int ID => data.Id;

    public bool Composed => data.Composed;

    /// <summary>
    /// With UnlockLv 5, level 4 is locked and level 5 is open; an unknown level counts as 0.
    /// </summary>
    public bool Locked => run.GetLevelNumber() < Config.UnlockLv;

    public bool CanCompose => !Composed && !Locked;

    /// <summary>
    /// True only on the change from unowned to owned; the level is left to CanCompose.
    /// </summary>
    public bool Compose()
    {
        if (Composed)
        {
            return false;
        }

        data.Composed = true;
        return true;
    }
}
