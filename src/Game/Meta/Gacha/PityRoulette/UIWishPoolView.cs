namespace Game.Meta;

/// <summary>Lets the player choose what the jackpot of an event's roulette will be.</summary>
public sealed class UIWishPoolView : UIBaseView<UIWishPoolComponents, UIWishPoolModel>
{
    private const int WeaponIngots = 7;
    private const int WingPatterns = 20;

    private int _wing;
    private int _weapon;

    /// <summary>The patterns of the wings that can still rise, or all of them once none can.</summary>
    public static int[] WingChoices() => Choices(WingPatterns,
        id => Rows<WingStarTableData>.All.Any(star => star.CostType == id && !WingProxy.GetInstance().IsMaxStar(star.wingId)));

    /// <summary>The ingots of the god weapons that can still rise, or all of them once none can.</summary>
    public static int[] WeaponChoices() => Choices(WeaponIngots, id => Rows<GodWeaponAvatarTableData>.All.Any(
        star => star.materialID_starUp == id && GodWeaponProxy.GetInstance().GetNextStar(star.godWeaponID) != null));

    public override UIModel CreateSample() => new UIWishPoolModel((_, _) => { }) { WingsID = WingChoices() };

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(() =>
    {
        Model.Callback(_wing, _weapon);
        CloseSelf();
    });

    protected override void OnOpenFunction() => Choose(Model.WingsID.FirstOrDefault(), Model.GodWeaponsID.FirstOrDefault());

    private static int[] Choices(int itemType, Predicate<int> isUseful)
    {
        int[] all = [.. TableDatas.GetRows("common_item").Where(row => row.Int("Type") == itemType).Select(row => row.IntID)];
        return Array.FindAll(all, isUseful) is [_, ..] useful ? useful : all;
    }

    private static void ShowChoices(ItemCards cards, int[] ids, int chosen, Action<int> choose)
    {
        cards.Active = ids.Length > 0;
        cards.Cards.Show(ids, (card, id) =>
        {
            card.Root.Name = $"Wish{id}";
            card.Root.Show(DropContentItemType.CommonItem, id);
            card.Root.OpensTips = false;
            card.Root.IsChosen = id == chosen;
            card.Root.Clicked.Set(() => choose(id));
        });
    }

    private static string NameOf(int id) => RewardLook.Of(new DropResultItem(DropContentItemType.CommonItem, id, 1)).Name;

    private void Choose(int wing, int weapon)
    {
        (_wing, _weapon) = (wing, weapon);
        ShowChoices(Ui.Wings, Model.WingsID, wing, id => Choose(id, _weapon));
        ShowChoices(Ui.Weapons, Model.GodWeaponsID, weapon, id => Choose(_wing, id));
        Ui.WingName.Text = NameOf(wing);
        Ui.WeaponName.Text = NameOf(weapon);
    }
}
