/*
 * Finds its door by the ID in its first parameter.
 */
namespace Game.Modes.Urban;

/// <summary>Shows its door, and opens it.</summary>
public sealed class UrbanItemLogicKeyForOneDoor(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled)
    {
        var door = Map.itemManager.GetItem(Owner.Parameter(0));
        // Without a door the camera goes to the key itself, which is still used up.
        Map.Show((door ?? Owner).Pos, () =>
        {
            door?.Dying();
            Owner.Dying();
        });
    }
}
