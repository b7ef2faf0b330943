namespace Game.Meta;

/// <summary>A milestone pass, as its screen sees it.</summary>
public interface IMilestonePass
{
    IReadOnlyList<MilestoneGroup> Groups { get; }

    int CurLayer { get; }

    /// <summary>How the keys of the pass's texts begin.</summary>
    string TextPrefix { get; }

    /// <summary>The ids of the groups that hold a reward to claim.</summary>
    HashSet<int> RedPointGroup { get; }

    /// <summary>Posted after a purchase at the store.</summary>
    Message GotVip { get; }

    /// <summary>Posted with <see cref="RedPointGroup"/> every second.</summary>
    Message<HashSet<int>> RedPoints { get; }

    bool IsVipByGroup(int group);

    PassLadder LadderOf(MilestoneGroup group);

    void OnGetVip(string paymentId);
}
