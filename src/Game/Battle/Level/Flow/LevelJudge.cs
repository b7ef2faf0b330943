namespace Game.Battle;

/// <summary>Tells the reasons that win from those that lose.</summary>
public static class LevelJudge
{
    /// <summary>The judge code of a reason; none for a number that is no reason.</summary>
    public static int Of(int judgement) =>
        GameConstants.SET_LEVEL_ARE_JUDGE_FAIL.Contains(judgement) ? GameConstants.LEVEL_ARE_JUDGE_FAIL
        : GameConstants.SET_LEVEL_ARE_JUDGE_SUCCESS.Contains(judgement) ? GameConstants.LEVEL_ARE_JUDGE_SUCCESS
        : GameConstants.LEVEL_ARE_JUDGE_NONE;
}
