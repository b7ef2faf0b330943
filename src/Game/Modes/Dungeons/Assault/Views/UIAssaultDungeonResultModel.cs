namespace Game.Modes.Dungeons;

public sealed class UIAssaultDungeonResultModel(int ringInstanceID, bool isSuccessed, int progress) : UIModel
{
    public int RingInstanceID { get; } = ringInstanceID;

    public bool IsSuccessed { get; } = isSuccessed;

    public int Progress { get; } = progress;

    /// <summary>What a running party has paid for the run.</summary>
    public IReadOnlyList<DropResultItem> PartyCoins { get; init; } = [];
}
