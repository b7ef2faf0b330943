/// <summary>A treasure, small or big.</summary>
public sealed class UrbanItemLogicTreasure(UrbanItem owner) : UrbanItemLogic(owner)
{
    public static int GetDropID(UrbanItem treasure) => treasure.Parameter(0);

    public override void OnUse(bool isDoubled)
    {
        var rolls = Enumerable.Repeat(GetDropID(Owner), isDoubled ? 2 : 1);
        var granted = DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(rolls, CurrencyObtainPass.首绑奖励));

        // It dies first, so that the rewards lie above the notice of a completed chapter.
        Owner.Dying();
        UICommonTools.ShowRewards(granted);
    }
}
