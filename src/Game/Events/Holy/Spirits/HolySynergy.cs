/*
 * Tracks the star of each synergy in the save, where a missing entry means Locked, and takes the
 * rest from the table and the live spirits. CanStarUp answers with a reason or None, and StarUp
 * then writes the star and refreshes the hero's attributes.
 */
namespace Game.Events.Holy;

/// <summary>Pairs of spirits whose bonus rises to the stars of the weaker of the two.</summary>
public sealed class HolySynergy(RTSHoly rts, HolyRuntime holy)
{
    public const int Locked = -1;

    public HolySynergyTable table { get; } = new();

    public int GetSynergyStar(int id) => rts.SynergyLevels.TryGetValue(id, out var star) ? star : Locked;

    public bool IsFullStar(int id) => GetSynergyStar(id) >= table.maxStar;

    public (MysticMember? First, MysticMember? Second) GetMystics(int id)
    {
        var (first, second) = table.GetMysticIds(id);
        return (holy.GetMystic(first), holy.GetMystic(second));
    }

    public bool IsMysticComposed(int id) => GetMystics(id) is ({ composed: true }, { composed: true });

    /// <summary>
    /// A locked synergy asks for star -1, finds no row and so gives no bonuses.
    /// </summary>
    public HolyBonus[] GetProperties(int id) => table.GetStarTable(id, GetSynergyStar(id))?.properties ?? [];

    public HolyBonus GetImplictProperty(int id) => table.GetStarTable(id, GetSynergyStar(id))?.implictProperty ?? default;

    public HolyBonus[] GetTotalProperties() => HolyBonus.MergeAttributes(table.GetAllIds().SelectMany(GetProperties));

    public string CanStarUp(int id)
    {
        if (IsFullStar(id))
        {
            return HolyRefusal.FullStar;
        }

        // A spirit that is not in the game comes back as null and fails this pattern too.
        if (GetMystics(id) is not ({ composed: true } first, { composed: true } second))
        {
            return HolyRefusal.NotComposed;
        }

        // With spirits at stars 2 and 4, the synergy can rise to 2. Two fresh spirits at star 0
        // already unlock it, as -1 is below 0.
        var isEarned = GetSynergyStar(id) < Math.Min(first.star, second.star);
        return isEarned ? HolyRefusal.None : Localization.Format("秘灵图鉴不足系统飘字");
    }

    /// <summary>The caller has asked <see cref="CanStarUp"/>.</summary>
    public void StarUp(int id)
    {
        // From Locked this writes -1 + 1 = 0, the first star.
        rts.SynergyLevels[id] = GetSynergyStar(id) + 1;
        HolySystem.OnPropChanged();
    }

    public bool ShowRedDot(int id) => CanStarUp(id) is HolyRefusal.None;

    public bool ShowRedDot() => table.GetAllIds().Any(ShowRedDot);
}
