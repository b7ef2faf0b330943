namespace Game.Modes.BlocWar;

/// <summary>A step of a ladder of progress rewards.</summary>
[Table("factionclash_reward_progress")]
public sealed record RewardProgressTable(int ID, BlocWarLadder Type, [Field("Rank")] int Level, int Require, int DropID)
{
    public int Start => Of(Type).LastOrDefault(step => step.Level < Level)?.Require ?? 0;

    public static IEnumerable<RewardProgressTable> Of(BlocWarLadder ladder) =>
        Rows<RewardProgressTable>.All.Where(step => step.Type == ladder);
}
