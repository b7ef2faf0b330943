/// <summary>One mail, so far with only what the red points ask of it.</summary>
public sealed class MailModel
{
    public bool HasRead { get; set; }

    /// <summary>Its reward is paid for watching a video.</summary>
    public bool IsAd { get; set; }

    public List<DropResultItem> Items { get; set; } = [];

    public bool HasReceivedReward { get; set; }
}
