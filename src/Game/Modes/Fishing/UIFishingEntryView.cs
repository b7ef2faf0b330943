/*
 * Draws the entrance to the pond from the boat's state. The properties are computed at each read;
 * only the stop of auto fishing is remembered, in a field that a message sets and a tap clears.
 * The caption for an arrival wins when both hold.
 */
namespace Game.Modes.Fishing;

/// <summary>The way to the water. It shows the boat while it sails, and calls when it has arrived or auto fishing has stopped.</summary>
public sealed class UIFishingEntryView : EntranceEntry
{
    private bool _hasAutoStopped;

    protected override bool WaitsLocked => true;

    protected override bool HasRedpoint =>
        TackleEntity.ShowTackleRedpoint() || ShopSystem.GetInstance().HasRedpoint(UIFishShopView.ShelfID);

    protected override long SecondsLeft => Boat.SecondsLeft;

    protected override string Icon => SecondsLeft > 0 || HasJustArrived ? TackleEntity.Of(TackleType.Boat).Table.Icon : base.Icon;

    protected override string? Caption =>
        HasJustArrived ? Localization.Format("fish_arrived") : _hasAutoStopped ? Localization.Format("fish_stopped") : null;

    protected override bool WantsAttention => HasJustArrived || _hasAutoStopped;

    private static FishProxy Boat => FishProxy.GetInstance();

    private static bool HasJustArrived => Boat.IsAtPond && !FishProxy.IsArrivalSeen;

    /// <summary>
    /// The flag is joined with |=, so a later interrupt for another reason doesn't wipe out a stop
    /// that the player has not answered yet.
    /// </summary>
    protected override void OnOpen() =>
        MSG_FISHING_ON_INTERRUPT.Listen(OpenScope, (reason, _) => _hasAutoStopped |= reason == FishingInterruptReason.StopAutoPlay);

    protected override void OnTap()
    {
        _hasAutoStopped = false;
        FishingScene.EnterFish();
    }
}
