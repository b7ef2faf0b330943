/*
 * Takes the camera to the cell in its first two parameters and then kills the burning items,
 * without dying itself.
 */
namespace Game.Modes.Urban;

/// <summary>Puts out every fire of the map, and stays.</summary>
public sealed class UrbanItemLogicFireExtinguisher(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled) => Map.Show(new HexCell(Owner.Parameter(0), Owner.Parameter(1)), () =>
    {
        // Fires are gathered after the camera's move, as they stand then.
        var fires = Map.itemManager.GetItems().FindAll(item => item.Type == UrbanItemLogicType.Burning);
        fires.ForEach(fire => fire.Dying());
        if (fires.Count == 0)
        {
            UICommonTools.ShowTips("灭火器无效飘字文字101");
        }
    });
}
