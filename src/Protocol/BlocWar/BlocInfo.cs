namespace Protocol;

/// <summary>A bloc war as one player sees it.</summary>
public sealed class BlocInfo
{
    /// <summary>The result of a donation that the attribute has no room for, or that the player has not earned.</summary>
    public const int EnergyCap = 80002;

    /// <summary>The result of a deed outside the war's time.</summary>
    public const int Closed = 90000;

    public required int Result { get; set; }
    public int Group { get; set; }
    public int Score { get; set; }

    /// <summary>The energy that the player has donated in this war.</summary>
    public int Donated { get; set; }

    /// <summary>The potions from comrades that come with this reply.</summary>
    public int UnReceivedItemCount { get; set; }

    /// <summary>The comrades who gave the latest.</summary>
    public List<string> Names { get; set; } = [];

    public List<BlocGroupInfo> GroupInfos { get; set; } = [];

    public BlocGroupInfo? GetInfoByGourpID(int groupID) => GroupInfos.Find(faction => faction.Id == groupID);
}
