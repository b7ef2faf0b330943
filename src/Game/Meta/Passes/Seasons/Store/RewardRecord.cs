namespace Game.Meta;

/// <summary>The claims of a level on two tracks.</summary>
public sealed class RewardRecord
{
    public bool freeGet { get; set; }

    public bool vipGet { get; set; }
}
