/*
 * Connects a battle with the run that it belongs to. Init switches the chosen buffs on and starts
 * recording deaths, and Release switches the buffs off. Either outcome stores what the map needs
 * to know and then goes through GotoCitywarWithJudge, which posts the way back.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Urban;

/// <summary>A battle on a chapter map. It never finishes by itself: the way back to the map ends the level.</summary>
[Settles(GameConstants.LEVEL_TYPE_CITYWAR)]
public sealed class EpisodeSettlementCityWar : EpisodeSettlementCommon
{
    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    private static UrbanBuffSystem Buffs => SystemsManager.GetInstance().urbanBuffSystem;

    [LevelStrip(LEVEL_TYPE_CITYWAR)]
    internal static LevelStrip Describe(LevelTableData level) => new(level.Name);

    public override void Init(Episode episode)
    {
        base.Init(episode);
        Buffs.ActiveAllValue();
        // The battle's record is reset before deaths are listened for, so that it starts with this
        // battle.
        Run.ResetBattle();
        MSG_SPRITE_ENTER_DYING_2.Listen(Scope, (_, tableID) => Run.RoleDead(tableID));
        Views.Open<UIUrbanRunningView>();
    }

    public override void Release()
    {
        base.Release();
        Buffs.DeactiveValue();
        Views.Close<UIUrbanRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // CityWarScene takes this ID when the map opens and settles the item, which removes a
        // beaten monster; 0 stands for no item.
        Run.SetBeatenItem((GameControl.State<GameLevel>().Contexts as CitywarContexts)?.articleID ?? 0);
        GotoCitywarWithJudge(LEVEL_ARE_JUDGE_SUCCESS, CityWarHelper.BattleResult.Won);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        GotoCitywarWithJudge(LEVEL_ARE_JUDGE_FAIL, CityWarHelper.BattleResult.Lost);
    }

    private void GotoCitywarWithJudge(int judge, CityWarHelper.BattleResult result)
    {
        // The fallen are brought up to date and the battle is reported before the message that
        // leaves the level.
        Run.UpdateDeadRoles();
        Run.TrimDeadRoles();
        CityWarHelper.BIBattleEnd(result, Level.levelID);
        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(judge);
    }
}
