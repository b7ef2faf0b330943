/*
 * Explores the fog around its cell, with a radius of at least 1 even if its parameter is missing,
 * and then dies.
 */
namespace Game.Modes.Urban;

/// <summary>Clears the cloud far around itself.</summary>
public sealed class UrbanItemLogicObservatory(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled)
    {
        Map.Fog.ExpoloreRegion(Owner.Pos, Math.Max(1, Owner.Parameter(0)));
        Owner.Dying();
    }
}
