/*
 * Lists a hero's star gifts as steps, below a bar for the stars reached so far. Refresh stores the
 * hero and redraws all steps; SetTimer is separate, because only an offer that ends needs a clock.
 * A refresh message for the same hero and a collected gift both lead back to Refresh, which reads
 * the gift states anew instead of keeping them here.
 */
namespace Game.Meta;

/// <summary>The free gift and the package that come with each of a hero's stars.</summary>
public sealed class UILimitedRolesPackageRisingStarView : Column
{
    private const float HeadStart = 0.15f;

    private int _roleID;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private UILimitedRolesPackageRisingStarComponents Parts => field ??= UILimitedRolesPackageRisingStarComponents.Bind(this);

    private int Stars => RoleProxy.GetInstance().GetRolePormotionLevel(_roleID);

    public void Refresh(int roleID)
    {
        _roleID = roleID;
        List<RisingStarTableData> gifts = [.. Roles.tableDatas.GetRoleTableData(roleID)?.risingStarTableDatas ?? []];
        Parts.Steps.Show(gifts, ShowStep);
        if (gifts.Count > 0)
        {
            var (first, last) = (gifts[0].starNum, gifts[^1].starNum);
            // With gifts for stars 1 to 5, a hero at star 3 gives 2 / 4 + 0.15 = 0.65, and at star
            // 5 the sum of 1.15 is cut to 1. Math.Max avoids a division by zero when there is a
            // single gift. The rows must be in rising order of stars.
            Parts.Progress.Value = Math.Clamp(((float)(Stars - first) / Math.Max(1, last - first)) + HeadStart, 0, 1);
        }
    }

    /// <summary>Shows how long the offer still runs; without it there is no clock.</summary>
    public void SetTimer(Func<long> secondsLeft)
    {
        Parts.TimeLeft.Active = true;
        Parts.TimeLeft.CountDown(secondsLeft, TimeHelper.GeneralTimeFormat_3Parts, "专属升星活动key3");
    }

    protected override void OnBuilt() => MSG_ROLE_RISING_STAR_REFRESH.Listen(Scope, (roleID, _) =>
    {
        if (roleID == _roleID)
        {
            Refresh(roleID);
        }
    });

    private void ShowStep(UILimitedRolesPackageRisingStarComponents.Step step, RisingStarTableData gift)
    {
        var state = RoleProxy.GetInstance().GetRisingStarData(gift.roleID, gift.starNum);
        var isReached = Stars >= gift.starNum;
        var isWaiting = isReached && !state.CollectedFreeAward;
        step.Root.Name = $"Star{gift.starNum}";
        step.Star.Show(isReached ? "icon-star" : "icon-star-off");
        step.Number.Text = $"{gift.starNum}";
        step.Gift.Show(DropSystem.GetInstance().GetPossibleDrop(gift.dropID_free).Items[0]);
        step.Gift.IsClaimed = state.CollectedFreeAward;
        // Only a reached and uncollected gift is highlighted and reacts to a tap by being
        // collected; in the other states the tap opens the tips.
        step.Gift.IsChosen = step.Point.ActiveValue = isWaiting;
        step.Gift.OpensTips = !isWaiting;
        step.Gift.Clicked.Set(isWaiting ? () => Collect(gift) : () => { });
        step.Goods.ShowDrop(gift.dropID_package);
        step.OfferText.Format("星级礼包折扣1", gift.discount);
        step.Buy.ShowProduct(gift.payID);
        step.Buy.RestsFor(isReached ? null : "rest_goal");
        step.Buy.Clicked.Set(() => Roles.BuyRoleRisingStarPackage(gift.roleID, gift.starNum));
        // Stands after the price and the goal state have been set, so that a sold-out package has
        // the last word on the button.
        if (state.BuyPackageTimes >= gift.purchaseLimitedTimes)
        {
            step.Buy.ShowUnavailable();
        }
    }

    private void Collect(RisingStarTableData gift)
    {
        Roles.CollectRoleRisingStarFreeAward(gift.roleID, gift.starNum);
        // Scheduled and not run within the tap, because Refresh sets the handler of the very
        // button that was tapped.
        Scope.After(0, () => Refresh(gift.roleID));
    }
}
