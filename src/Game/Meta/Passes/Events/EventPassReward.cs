/*
 * Turns a reward row of an event pass into a ladder step. The nested records have the same columns
 * but are bound to different tables, so both events share Step.
 */
namespace Game.Meta;

/// <summary>The three drops for so much of an event's experience.</summary>
public abstract record EventPassReward(int Id, int Exp, int FreeReward, int GoldReward, int LuxuryReward)
{
    /// <summary>
    /// The prizes stand in the order of the ladder's tracks: free, gold, luxury.
    /// </summary>
    public PassStep Step => new(Id, Exp, Exp, [PassPrize.OfDrop(FreeReward), PassPrize.OfDrop(GoldReward), PassPrize.OfDrop(LuxuryReward)]);

    [Table("purchase_event_pass")]
    public sealed record MonsterStomp(int Id, int Exp, int FreeReward, int GoldReward, int LuxuryReward)
        : EventPassReward(Id, Exp, FreeReward, GoldReward, LuxuryReward);

    [Table("purchase_event_sheep_pass")]
    public sealed record Sheep(int Id, int Exp, int FreeReward, int GoldReward, int LuxuryReward)
        : EventPassReward(Id, Exp, FreeReward, GoldReward, LuxuryReward);
}
