/*
 * Pays out the drop named by its first parameter, and then dies.
 */
namespace Game.Modes.Urban;

/// <summary>A treasure, small or big.</summary>
public sealed class UrbanItemLogicTreasure(UrbanItem owner) : UrbanItemLogic(owner)
{
    public static int GetDropID(UrbanItem treasure) => treasure.Parameter(0);

    public override void OnUse(bool isDoubled)
    {
        // A doubled treasure rolls the same drop twice, and both results are merged into one
        // display.
        var rolls = Enumerable.Repeat(GetDropID(Owner), isDoubled ? 2 : 1);
        Map.ShowRewards(DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(rolls, CurrencyObtainPass.首绑奖励)));
        Owner.Dying();
    }
}
