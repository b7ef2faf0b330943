namespace Game.Events.Fair;

/// <summary>One reward of a theme's pass, due on arriving at the level <paramref name="AwardLevel"/>.</summary>
[Table("activity_theme_battlepassaward")]
public sealed record ATPassRewardItem(
    int Id, int PassPointId, int StageID, int AwardLevel, int PassBattleType, int TaskAward, int[] Parameter1, int TaskAwardNum,
    string TipsKey1, string TipsKey2)
{
    private const int VipTrack = 1;
    private const int PropAward = 2;

    public bool IsVip => PassBattleType == VipTrack;

    public PassPrize Prize => new(TaskAward == PropAward ? Parameter1[0] : TaskAward, TaskAwardNum, Parameter1)
    {
        Tips = (TipsKey1, TipsKey2),
    };
}
