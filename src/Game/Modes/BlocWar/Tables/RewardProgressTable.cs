namespace Game.Modes.BlocWar;

/// <summary>A step of a ladder of progress rewards.</summary>
[Table("factionclash_reward_progress")]
public sealed record RewardProgressTable(int ID, BlocWarLadder Type, [Field("Rank")] int Level, int Require, int DropID)
{
    /// <summary>Where the step's bar begins; a faction's always begins at nothing.</summary>
    public int Start => Type == BlocWarLadder.Faction ? 0
        : BlocWarTableDatas.Steps(Type).LastOrDefault(step => step.ID < ID)?.Require ?? 0;
}
