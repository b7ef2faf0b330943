namespace Game.Meta;

/// <summary>What is saved of a milestone pass: the groups bought, and the claims by reward row.</summary>
public interface IMilestoneData
{
    KwdDictionary<int, bool> Vips { get; }

    KwdDictionary<int, bool> FreeRewards { get; }

    KwdDictionary<int, bool> VipRewards { get; }
}
