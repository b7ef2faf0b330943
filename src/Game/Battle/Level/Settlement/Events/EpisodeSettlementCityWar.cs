/// <summary>A battle on a chapter map. It never finishes by itself: the way back to the map ends the level.</summary>
public sealed class EpisodeSettlementCityWar(ICityWarMode war) : EpisodeSettlementCommon
{
    public override void Init(Episode episode)
    {
        base.Init(episode);
        war.ActivateBuffs();
        Scope.Defer(war.DeactivateBuffs);
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        war.RecordBattle(Level.levelID, isWon: true);
        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        war.RecordBattle(Level.levelID, isWon: false);
        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(GameConstants.LEVEL_ARE_JUDGE_FAIL);
    }
}
