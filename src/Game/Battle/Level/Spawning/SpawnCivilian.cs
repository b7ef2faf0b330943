/*
 * Each birth arms the next through the base class until the street is too full; a dying sprite
 * then calls Hatch, which can restart the chain.
 */
namespace SpawnRuntime;

/// <summary>Keeps sending townsfolk while no more than the allowed number are on the street.</summary>
public sealed class SpawnCivilian(SpawnData data, Action<Spawn> onBirth, SpawnAdaptor nests) : Spawn(data, onBirth, nests)
{
    public override void Launch()
    {
        MSG_SPRITE_ENTER_DYING.Listen(Running, OnSpriteDying);
        base.Launch();
    }

    public override bool HasFinished() => false;

    public override int GetDerivant() => Rng.Pick(SpawnData.Derivants);

    /// <summary>
    /// Without a SpriteHelper the comparison with null is false, so nothing hatches.
    /// </summary>
    protected override bool CanHatch() =>
        base.CanHatch()
        && GameServer.GetInstance().SpriteHelper?.GetCount(GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN)
        <= GameConstants.LEVEL_ARE_SPAWN_CIVILIAN_MAX_NUMBER;

    private void OnSpriteDying(int spriteID) => Hatch();
}
