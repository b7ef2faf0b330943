/*
 * OnDamaged compares the strength left with the configured stages and sets off the crack, fire and
 * bang, while OnKnockedOut ends the fire when the piece leaves the house. Fire, bang and knock-out
 * all go through ReportBroken, which tells the listener the room's id. The flags keep fire and
 * bang from starting twice and last until ResetRoom.
 */
namespace Game.Battle;

/// <summary>Turns the weakening of a room's block into broken glass, fire, a bang and soot, and reports the room broken.</summary>
public sealed class RoomGraphic(int roomId, BlockPicture picture, RoomGlass? glass) : Component, IDamageReceiver
{
    private const float SootDelay = 1;
    private const float SootSeconds = 0.3f;

    private static readonly Color Soot = Color.FromRgb(0xC9BCDC);

    /// <summary>
    /// Read at construction, so the picture must already carry its tint; ResetRoom returns to this
    /// colour.
    /// </summary>
    private readonly Color _originalColor = picture.Color;
    private EffectEntity? _fire;
    private Tween? _darkening;

    public bool broken { get; private set; }

    public bool isFiring { get; private set; }

    public bool isBooming { get; private set; }

    public Action<int>? onRoomBroken { get; set; }

    public BlockPicture Picture => picture;

    /// <summary>None for a blind wall.</summary>
    public RoomGlass? Glass => glass;

    public void OnDamaged(float weight)
    {
        var stages = GameServer.GetInstance().Configuration.ElementStage;
        glass?.OnDamaged(weight);
        // Once cracked, the picture stays so until ResetRoom, even if a later weight is higher.
        picture.IsCracked |= weight <= stages[1];
        if (weight <= stages[3] && !isFiring)
        {
            RoomFire();
        }

        // Not an alternative to the fire: a hit that falls below both stages starts both in the
        // same call.
        if (weight <= stages[4] && !isBooming)
        {
            RoomBoom();
        }

        if (weight <= 0)
        {
            RemoveFireEffect();
        }
    }

    public void OnKnockedOut()
    {
        RemoveFireEffect();
        ReportBroken();
    }

    public void ResetRoom()
    {
        broken = isFiring = isBooming = false;
        // Killed before the colour is restored, or a pending darkening would still turn the reset
        // room sooty.
        _darkening?.Kill();
        (picture.Color, picture.IsApart, picture.IsCracked, picture.IsLit) = (_originalColor, false, false, true);
        glass?.ResetRoom();
        RemoveFireEffect();
    }

    private void RoomFire()
    {
        isFiring = true;
        _fire = EffectManager.GetInstance().AddToTarget("ef_fire_01", glass?.Pane.Center ?? Vector2.Zero, Node);
        // Multiplying by the soot colour darkens the house's own tint instead of replacing it.
        _darkening = Node.TweenValue(_ => picture.Color, (_, color) => picture.Color = color, _originalColor * Soot, SootSeconds)
            .WithDelay(SootDelay)
            .OnStart(() => picture.IsLit = false);
        ReportBroken();
    }

    private void RoomBoom()
    {
        isBooming = true;
        EffectManager.GetInstance().AddToWorld("ef_boon_00", Node.Position);
        ReportBroken();
    }

    private void ReportBroken()
    {
        // Set before the call, so a listener that asks Room.isBroken already gets true. Listeners
        // must bear repeats, as one room may report fire, bang and knock-out in turn.
        broken = true;
        onRoomBroken?.Invoke(roomId);
    }

    private void RemoveFireEffect()
    {
        EffectManager.GetInstance().RemoveFromTarget(_fire);
        _fire = null;
    }
}
