namespace Game.Meta;

/// <summary>The free gift and the package that come with each of a hero's stars.</summary>
public sealed class UIRoleRisingStarPackageView : UIBaseView<UIRoleRisingStarPackageComponents, UIRoleRisingStarPackageModel>
{
    private const float HeadStart = 0.15f;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private int Stars => RoleProxy.GetInstance().GetRolePormotionLevel(Model.RoleID);

    public static void Show(int roleID) =>
        UIManager.GetInstance().Open<UIRoleRisingStarPackageView>(new UIRoleRisingStarPackageModel(roleID));

    public override UIModel CreateSample() => new UIRoleRisingStarPackageModel(RoleSamples.GrowHeroes());

    protected override void OnOpenFunction() => MSG_ROLE_RISING_STAR_REFRESH.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        List<RisingStarTableData> gifts = [.. Roles.tableDatas.GetRoleTableData(Model.RoleID)?.risingStarTableDatas ?? []];
        Ui.Spotlight.ShowRole(Model.RoleID);
        Ui.Steps.Show(gifts, ShowStep);
        Ui.Progress.Value = gifts.Count == 0
            ? 0
            : Math.Clamp(((float)(Stars - gifts[0].starNum) / Math.Max(1, gifts[^1].starNum - gifts[0].starNum)) + HeadStart, 0, 1);
    }

    private void ShowStep(UIRoleRisingStarPackageComponents.Step step, RisingStarTableData gift)
    {
        var state = RoleProxy.GetInstance().GetRisingStarData(gift.roleID, gift.starNum);
        var isReached = Stars >= gift.starNum;
        var isWaiting = isReached && !state.CollectedFreeAward;
        step.Star.Show(isReached ? "icon-star" : "icon-star-off");
        step.Number.Text = $"{gift.starNum}";
        step.Gift.Show(DropSystem.GetInstance().GetPossibleDrop(gift.dropID_free).Items[0]);
        step.Gift.IsClaimed = state.CollectedFreeAward;
        step.Gift.IsChosen = step.Point.ActiveValue = isWaiting;
        step.Gift.OpensTips = !isWaiting;
        step.Gift.Clicked.Set(isWaiting ? () => Collect(gift) : () => { });
        step.Goods.ShowDrop(gift.dropID_package);
        step.OfferText.Format("商店界面文字key24", gift.discount);
        step.Buy.ShowProduct(gift.payID);
        step.Buy.Interactable = isReached;
        step.Buy.Clicked.Set(() => Roles.BuyRoleRisingStarPackage(gift.roleID, gift.starNum));
        if (state.BuyPackageTimes >= gift.purchaseLimitedTimes)
        {
            step.Buy.ShowUnavailable();
        }
    }

    private void Collect(RisingStarTableData gift)
    {
        Roles.CollectRoleRisingStarFreeAward(gift.roleID, gift.starNum);
        OpenScope.After(0, RefreshLocalizationFunction);
    }
}
