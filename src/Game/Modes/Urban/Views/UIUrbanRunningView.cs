namespace Game.Modes.Urban;

/// <summary>The team during a battle of a chapter. Giving up costs nobody their place.</summary>
public sealed class UIUrbanRunningView : UITeamRunningView
{
    protected override IReadOnlyList<int> Team => UrbanActivatingChapterProxy.GetInstance().GetRoleIds();

    protected override bool AsksBeforeLeaving => true;

    protected override bool ShowsNames => true;

    protected override void GiveUp()
    {
        CityWarHelper.BIBattleEnd(CityWarHelper.BattleResult.GivenUp, LevelHelper.GetInstance().CurrentEpisodeID);
        MSG_EPISODE_PAUSE.Post(true);
        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(GameCityWar.GivenUp);
    }
}
