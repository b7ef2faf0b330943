namespace Game.Meta;

/// <summary>Lets the player choose what the jackpot of an event's roulette will be.</summary>
public sealed class UIWishPoolView : UIBaseView<UIWishPoolComponents, UIWishPoolModel>
{
    private const int WeaponIngots = 7;
    private const int WingPatterns = 20;

    private int _wing;
    private int _weapon;

    /// <summary>The patterns of the wings that can still rise, or all of them once none can; up to a place in their order.</summary>
    public static int[] WingChoices(int upTo = int.MaxValue) => Choices(WingPatterns, upTo,
        id => Rows<WingStarTableData>.All.Any(star => star.CostType == id && !WingProxy.GetInstance().IsMaxStar(star.wingId)));

    /// <summary>The ingots of the god weapons that can still rise, or all of them once none can.</summary>
    public static int[] WeaponChoices() => Choices(WeaponIngots, int.MaxValue, id => Rows<GodWeaponAvatarTableData>.All.Any(
        star => star.materialID_starUp == id && GodWeaponProxy.GetInstance().GetNextStar(star.godWeaponID) != null));

    public override UIModel CreateSample() => new UIWishPoolModel((_, _) => { }) { WingsID = WingChoices() };

    /// <summary>Only the button ends the choice; without a wish, the opener asks again the next time.</summary>
    public override void Dismiss()
    {
    }

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(() =>
    {
        Model.Callback(_wing, _weapon);
        CloseSelf();
    });

    protected override void OnOpenFunction() => Choose(0, 0);

    private static int[] Choices(int itemType, int upTo, Predicate<int> isUseful)
    {
        var rows = TableDatas.GetRows("common_item").Where(row => row.Int("Type") == itemType && row.Int("Order") <= upTo);
        int[] all = [.. rows.Select(row => row.IntID)];
        return Array.FindAll(all, isUseful) is [_, ..] useful ? useful : all;
    }

    private void Choose(int wing, int weapon)
    {
        (_wing, _weapon) = (wing, weapon);
        Ui.WingPanel.Active = Model.WingsID.Length > 0;
        Ui.Wings.Show(Model.WingsID, (item, id) => item.Root.Refresh(id, id == wing, () => Choose(id, _weapon)));
        Ui.GodWeaponPanel.Active = Model.GodWeaponsID.Length > 0;
        Ui.Weapons.Show(Model.GodWeaponsID, (item, id) => item.Root.Refresh(id, id == weapon, () => Choose(_wing, id)));
    }
}
