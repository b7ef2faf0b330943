/*
 * Has the run revive one hero, and then dies whatever came of it.
 */
namespace Game.Modes.Urban;

/// <summary>Brings back one fallen hero.</summary>
public sealed class UrbanItemLogicReborn(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled)
    {
        UrbanActivatingChapterProxy.GetInstance().ReviveOne();
        Owner.Dying();
    }
}
