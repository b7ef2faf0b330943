using Game.Events.Activities;

namespace Game.Modes.Dungeons;

/// <summary>Turns an assault into its ring. However the run ends, the steps that were won count.</summary>
public static class UIAssaultDungeonHelper
{
    private const int MaxQualityRow = 340;
    private const int PrivilegeLevels = 3;

    public static bool HasPrivilege => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.SlimeAssaultDungeonRefresh);

    /// <summary>The quality that the ring would have now.</summary>
    public static int RingQuality => Math.Min(
        BaseConfig.Int(MaxQualityRow),
        1 + Run.Data.Entries.Count(entry => AssaultEntry.Of(entry).RaisesQuality)
            + AssaultTeamBonus.Sum(AssaultTeamBonus.Quality, Run.GetRoleCount()));

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    public static string Describe(string mark, float value) => $"{AttributeParametersMark.First(mark).name} +{value * 100:0.#}%";

    public static string Describe(RTSEntry entry) => AssaultEntry.Of(entry) switch
    {
        { RaisesQuality: true } => Localization.Format("entrynote_qualityup"),
        var row => Describe(row.EffectArg1, row.IsBuff ? entry.BuffValue : entry.RingValue),
    };

    /// <summary>Ends the run and grants its ring.</summary>
    public static UIAssaultDungeonResultModel FinalSettlement(DungeonSettlementResult result)
    {
        var isWon = result == DungeonSettlementResult.Successed;
        if (isWon)
        {
            DungeonProxy.GetInstance().Completed(GameConstants.LEVEL_TYPE_ASSAULTSLIME, Run.GetCurrenLevel());
        }
        else
        {
            Run.TryRemoveTempSeleted();
        }

        var model = new UIAssaultDungeonResultModel(GrantRing(), isWon, Run.GetCompletedProgressID());
        Run.StopDungeon();
        if (ActivityCopyPartyProxy.GetInstance().DropFor(GameConstants.LEVEL_TYPE_ASSAULTSLIME).Items is [var coins, ..])
        {
            MSG_FLYING_COIN.Post(coins.ID, coins.Count32, Screen.Size / 2, true);
        }

        return model;
    }

    public static void ShowResult(UIAssaultDungeonResultModel result)
    {
        UIDungeonView.Show(GameConstants.LEVEL_TYPE_ASSAULTSLIME);
        UIManager.GetInstance().Open<UIAssaultDungeonResultView>(result);
    }

    private static int GrantRing()
    {
        var rings = Rows<RingTableData>.All.Where(ring => ring.Look.Quality == RingQuality).ToList();
        var level = Run.GetCurrenLevel() + AssaultTeamBonus.Sum(AssaultTeamBonus.LevelUp, Run.GetRoleCount())
            + (HasPrivilege ? PrivilegeLevels : 0);
        var values = Run.Data.Entries.Where(entry => AssaultEntry.Of(entry) is { IsBuff: false, RaisesQuality: false })
            .SelectMany(entry => AssaultEntry.Of(entry).Marks.Select((mark, index) => (mark, entry.RingValue, index == 0)));
        return RingProxy.GetInstance().AddRing(Rng.Pick(rings).id, level, values);
    }
}
