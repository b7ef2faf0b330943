/*
 * Gives team snapshots and list rows one shared set of look fields, which TakeLook copies from one
 * kind of holder to another.
 */
namespace Protocol;

/// <summary>A player's look, as lists and reports carry it.</summary>
public class HeadInfo
{
    public string? NickName { get; set; }
    public string? HeadIconId { get; set; }
    public string? HeadIconUrl { get; set; }
    public string? HeadFrameId { get; set; }
    public string? TitleFrameId { get; set; }
    public string? NickNameColorId { get; set; }
    public int VipLevel { get; set; }

    /// <summary>
    /// Overwrites all seven fields, nulls included; a field added above must be added here too.
    /// </summary>
    public void TakeLook(HeadInfo other)
    {
        (NickName, HeadIconId, HeadIconUrl, VipLevel) = (other.NickName, other.HeadIconId, other.HeadIconUrl, other.VipLevel);
        (HeadFrameId, TitleFrameId, NickNameColorId) = (other.HeadFrameId, other.TitleFrameId, other.NickNameColorId);
    }
}
