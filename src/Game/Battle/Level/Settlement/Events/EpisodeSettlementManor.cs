/// <summary>A manor challenge. Unless the manor calls the player back first, the main line resumes after the show.</summary>
public sealed class EpisodeSettlementManor(IManorMode manor) : EpisodeSettlementCommon
{
    private const int TopLevelRow = 342;

    /// <summary>
    /// One above the challenged level, held at the configured top.
    /// </summary>
    private int NextLevel => Math.Min(manor.ChallengedLevel + 1, BaseConfig.Int(TopLevelRow));

    protected override void OnEpisodeSuccesss()
    {
        base.OnEpisodeSuccesss();
        manor.SetAction();
        // Max keeps a saved level that is already above the top from being lowered.
        manor.ChallengedLevel = Math.Max(manor.ChallengedLevel, NextLevel);
        BIEventHelper.SendEvent("Manor", ("Manor_battle", $"{manor.ChallengedLevel}&1"));
        MSG_GAMESTATE_GOTO_MANOR_JUDGE.Post(GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
        MSG_MANOR_CHALLENGE_SUCCESS.Post();
    }

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        // Both reports name the level that was fought: with 5 challenged, a win raises it first
        // and sends 6&1, a defeat leaves it and sends 6&2.
        BIEventHelper.SendEvent("Manor", ("Manor_battle", $"{NextLevel}&2"));
        MSG_GAMESTATE_GOTO_MANOR_JUDGE.Post(GameConstants.LEVEL_ARE_JUDGE_FAIL);
    }
}
