namespace Game.Growth;

/// <summary>Keeps which gem sits in which socket. The gems themselves are props.</summary>
public sealed class SocketGemProxy : ArchiveStore<SocketGemProxy, RTSSocketGemData>
{
    /// <summary>0 for an empty socket.</summary>
    public int GetEquippedGemID(int slotIndex) => Data.GemSlots.GetValueOrDefault(slotIndex);

    public void SetEquippedGemID(int slotIndex, int propID) => Data.GemSlots[slotIndex] = propID;
}
