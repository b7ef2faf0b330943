/*
 * Owns the event's one RiReRoulette and the record it plays on; RiReProxy calls OnStartActivity
 * whenever a new run begins.
 */
namespace Game.Events.RiRe;

public sealed class RiReRouletteProxy : ArchiveStore<RiReRouletteProxy, RTSRiReActRoletteData>
{
    public PityRoulette Roulette { get; } = new RiReRoulette();

    public void OnStartActivity()
    {
        (Data.TurnTimes, Data.SpinGroupID, Data.ProgressAwardGroupID) = (0, 0, 0);
        Data.AlreadyCollectedProgressAwardIDs.Clear();
        Data.ItemDatas.Clear();
    }

    public override void ChangeUser() => Unload();
}
