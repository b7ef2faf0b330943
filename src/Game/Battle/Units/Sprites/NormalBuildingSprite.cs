/*
 * Lets a house of the level's map take part in a fight as a unit, by passing updates, hits, power
 * saving and the collapse on to the IBuilding it was given. News comes back the other way through
 * a callback for broken rooms, set in OnInit and cleared in OnRelease. The unit goes from playing
 * to dying once IsDying holds, and to its end when the death show is over.
 */
namespace Game.Battle;

/// <summary>The unit of a house that can be knocked down; the house itself belongs to the level's map.</summary>
public sealed class NormalBuildingSprite(int sprID, SpriteRow row, IBuilding building) : BuildingSprite(sprID, row)
{
    public IBuilding building { get; } = building;

    public override Vector2 GetCenterPosition() => building.centerPositon;

    /// <summary>Shows a hit on the house, before its HP are taken.</summary>
    public void BeAttacked(OperationData damage, bool isCritial) =>
        building.Drunken((damage / HpMax).ToFloat(), (Hp / HpMax).ToFloat(), isCritial);

    public void OnRoomBroken(int roomId) => MSG_BUILDING_ROOM_BROKEN.Post(SpriteID, roomId);

    public override void Update()
    {
        base.Update();
        building.Update();
    }

    /// <summary>
    /// Left empty, so that a reset of the direction does not turn the house.
    /// </summary>
    public override void ResetDir()
    {
    }

    public override void OnPowerSavingModeEnter() => building.SetFractureEnabled(false);

    public override void OnPowerSavingModeExit() => building.SetFractureEnabled(true);

    protected override void OnRegisterState()
    {
        var playing = new SpritePlayingState();
        StateMachine.RegisterState(playing);
        StateMachine.RegisterState(new SpriteDyingState());
        // AddEndState looks up the dying state by its id, so that state has to be registered
        // before.
        StateMachine.AddEndState();
        playing.AddTransition(SpriteStateConstants.StateID_Dying, () => IsDying);
    }

    protected override GraphicManager CreateGraphic()
    {
        go.Position = building.BottomCenterPositon;
        return new GraphicManager(building, go);
    }

    protected override void OnInit() => building.SetRoomBrokenCallback(OnRoomBroken);

    protected override void OnDying()
    {
        building.Collapse();
        CollectLoot(building.BottomCenterPositon);
        DyingData.CraeteTimeWaitting(GameConstants.BUILDING_DYING_TIME);
    }

    protected override void OnRelease() => building.SetRoomBrokenCallback(null);
}
