namespace Protocol;

/// <summary>What others may see of an angler.</summary>
public sealed class FisherInfoModel : HeadInfo
{
    public string Uid { get; set; } = "";

    /// <summary>The entries of the fish book.</summary>
    public long Count { get; set; }

    public FisherTackleItem[] Fishery { get; set => field = value ?? []; } = [];

    public FishBowlData[] FishBowl { get; set => field = value ?? []; } = [];
}
