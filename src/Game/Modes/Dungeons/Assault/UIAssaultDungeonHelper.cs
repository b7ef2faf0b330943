/*
 * Works out what an assault pays and how its prizes are worded. Settle is the core: it records a
 * won level or drops the open pick, grants the ring, builds the result and only then stops the
 * run. FinalSettlement shows that result at once, while a caller of Settle can pass it to
 * ShowResult later. The wording and the ring read the same AssaultEntry rows, which split the
 * prizes into team bonuses, quality and ring attributes.
 */
using Game.Events.Activities;

namespace Game.Modes.Dungeons;

/// <summary>Turns an assault into its ring. However the run ends, the steps that were won count.</summary>
public static class UIAssaultDungeonHelper
{
    private const int PrivilegeLevels = 3;

    public static bool HasPrivilege => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.SlimeAssaultDungeonRefresh);

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    /// <summary>What an entry brings that follows upon so many others.</summary>
    public static string GetAttributeDesc(RTSEntry entry, int earlier) => AssaultEntry.Of(entry) is { RaisesQuality: false } row
        ? GetAttributeDescByAttribute(row.EffectArg1, ValueOf(entry))
        : Localization.Format(IsRingFinest(earlier) ? "assault_ring_finest" : "entrynote_qualityup");

    public static string GetAttributeDescByAttribute(string mark, float value) =>
        $"{AttributeParametersMark.First(mark).name} {UIHelper.FormatPercent(value, "0")}";

    /// <summary>
    /// The background follows the quality from the entries alone; the share of the team is added
    /// only in GetRingQualityWithRoleCount.
    /// </summary>
    public static string GetQualityBg() => TableDatas.GetRow("quality", Run.GetQualityEntryID()).Text("RingQualityBG");

    public static void Show(this AttributeLine line, RTSEntry entry, int earlier)
    {
        if (AssaultEntry.Of(entry) is { RaisesQuality: false } row)
        {
            line.Show(row.EffectArg1, ValueOf(entry));
        }
        else
        {
            // A quality entry has no attribute to name, so its whole text takes the place of the
            // name and the value stays empty.
            line.Show("icon-star", GetAttributeDesc(entry, earlier), "");
        }
    }

    public static void Show(this AttributeLine line, string mark, float value)
    {
        var attribute = AttributeParametersMark.First(mark);
        line.Show(attribute.icon, attribute.name, UIHelper.FormatPercent(value, "0"));
    }

    /// <summary>A quality with what the size of the team adds to it.</summary>
    public static int GetRingQualityWithRoleCount(int quality) =>
        Math.Min(AssaultDungeonProxy.MaxQuality, quality + AssaultTeamBonus.Sum(AssaultTeamBonus.Quality, Run.GetRoleCount()));

    /// <summary>Ends the run, shows its ring and answers that ring's instance id.</summary>
    public static int FinalSettlement(DungeonSettlementResult result)
    {
        var settled = Settle(result);
        ShowResult(settled);
        return settled.RingInstanceID;
    }

    /// <summary>Ends the run and grants its ring, which may be shown later.</summary>
    public static UIAssaultDungeonResultModel Settle(DungeonSettlementResult result)
    {
        var isWon = result == DungeonSettlementResult.Successed;
        if (isWon)
        {
            TryUnlockAssaultLevel();
        }
        else
        {
            // The last entry may be a pick whose fight was not won. It has to go before GrantRing
            // reads the entries, or it would improve the ring.
            Run.TryRemoveTempSeleted();
        }

        // The ring and the progress are read from the run, so the model must be complete before
        // StopDungeon.
        var model = new UIAssaultDungeonResultModel(GrantRing(), isWon, Run.GetCompletedProgressID())
        {
            PartyCoins = ActivityCopyPartyProxy.GetInstance().DropFor(GameConstants.LEVEL_TYPE_ASSAULTSLIME).Items,
        };
        Run.StopDungeon();
        return model;
    }

    public static void ShowResult(UIAssaultDungeonResultModel result)
    {
        UIDungeonView.Show(GameConstants.LEVEL_TYPE_ASSAULTSLIME);
        UIManager.GetInstance().Open<UIAssaultDungeonResultView>(result);
        foreach (var coins in result.PartyCoins)
        {
            MSG_FLYING_COIN.Post(coins.ID, coins.Count32, Screen.Size / 2, true);
        }
    }

    /// <summary>
    /// Asks whether the ring would already be at MaxQuality with that many entries and the present
    /// team; a further quality entry is then worded differently.
    /// </summary>
    private static bool IsRingFinest(int entries) =>
        GetRingQualityWithRoleCount(Run.GetQualityEntryID(entries)) == AssaultDungeonProxy.MaxQuality;

    private static float ValueOf(RTSEntry entry) => AssaultEntry.Of(entry).IsBuff ? entry.BuffValue : entry.RingValue;

    private static void TryUnlockAssaultLevel()
    {
        var store = DungeonProxy.GetInstance();
        // Without a begun assault the level counts as 1. The record only rises: with a best level
        // of 4, winning level 3 changes nothing.
        var completed = store.HasBegan(GameConstants.LEVEL_TYPE_ASSAULTSLIME) ? Run.GetCurrenLevel() : 1;
        if (completed > store.GetMaxCompletedLevel(GameConstants.LEVEL_TYPE_ASSAULTSLIME))
        {
            store.Completed(GameConstants.LEVEL_TYPE_ASSAULTSLIME, completed);
        }
    }

    private static int GrantRing()
    {
        var quality = GetRingQualityWithRoleCount(Run.GetQualityEntryID());
        // Only rings of exactly this quality are drawn from, so the table needs at least one for
        // each quality that a run can reach.
        var rings = Rows<RingTableData>.All.Where(ring => ring.Look.Quality == quality).ToList();
        // A run at level 10 whose team adds 2 levels gives a ring of level 12, or 15 with the
        // privilege.
        var level = Run.GetCurrenLevel() + AssaultTeamBonus.Sum(AssaultTeamBonus.LevelUp, Run.GetRoleCount())
            + (HasPrivilege ? PrivilegeLevels : 0);
        // Team bonuses end with the run and quality is already in the choice of the ring, so both
        // are left out here. The marks of an entry share its RingValue, and only the first is
        // flagged: marks A and B with 0.1 give (A, 0.1, true) and (B, 0.1, false).
        var values = Run.Data.Entries.Where(entry => AssaultEntry.Of(entry) is { IsBuff: false, RaisesQuality: false })
            .SelectMany(entry => AssaultEntry.Of(entry).Marks.Select((mark, index) => (mark, entry.RingValue, index == 0)));
        return RingProxy.GetInstance().AddRing(Rng.Pick(rings).id, level, values);
    }
}
