/*
 * Works out the current title from the fighting capacity on each call and stores nothing itself;
 * what was taken lives in TitleProxy. Claim checks with CanClaim, marks the title, drops its award
 * and then posts the change.
 */
namespace Game.Players;

/// <summary>The title that follows from the fighting capacity, and the award for each title reached.</summary>
public sealed class TitleSystem : SingletonObject<TitleSystem>
{
    public TitleTableDatas tableDatas => TableCache.Get<TitleTableDatas>();

    public TitleTableData? CurrentTitle => tableDatas.GetMatchingResult(Player.GetInstance().FightingCapacity.GetFCV());

    public float GetRoleSize() => CurrentTitle?.roleSize ?? 1;

    /// <summary>
    /// With no title reached, CurrentTitle is null and the lifted comparison is false, so nothing
    /// can be claimed.
    /// </summary>
    public bool CanClaim(TitleTableData title) => !TitleProxy.GetInstance().IsTaken(title.id) && CurrentTitle?.index >= title.index;

    /// <summary>
    /// Uses the same strict comparison as GetMatchingResult, so a capacity equal to the threshold
    /// does not count.
    /// </summary>
    public bool RefreshPlayerTitleRed() => tableDatas.tableDatas.Exists(
        Player.GetInstance().FightingCapacity.GetFCV(),
        static (title, power) => title.fcv < power && !TitleProxy.GetInstance().IsTaken(title.id));

    public bool Claim(TitleTableData title)
    {
        if (!CanClaim(title))
        {
            return false;
        }

        TitleProxy.GetInstance().MarkTaken(title.id);
        DropSystem.GetInstance().Drop(title.DropID, CurrencyObtainPass.称号, DropFlag.Default);
        MSG_SETTING_TITLE_CHANGED.Post();
        return true;
    }
}
