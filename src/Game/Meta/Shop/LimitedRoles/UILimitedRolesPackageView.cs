namespace Game.Meta;

/// <summary>A guest hero with its package, its week of check-in gifts and the way to its rising-star gifts.</summary>
public sealed class UILimitedRolesPackageView : UIBaseView<UILimitedRolesPackageComponents, UILimitedRolesPackageModel>
{
    private static LimitedRolesPackageSystem Guests => LimitedRolesPackageSystem.GetInstance();

    private LimitedRolesPackageTableData Row => Rows<LimitedRolesPackageTableData>.Get(Model.packageID);

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Guests.Init();
        return new UILimitedRolesPackageModel(Rows<LimitedRolesPackageTableData>.All[0].id);
    }

    protected override void OnLoadedFunction()
    {
        Ui.RisingStar.Clicked.Add(() => UIRoleRisingStarPackageView.Show(Row.roleID));
        Ui.StarPoint.Watch(() => IsOpen && SystemsManager.GetInstance().roleSystem.GetRedpointNode_RisingStar(Row.roleID));
    }

    protected override void OnOpenFunction()
    {
        BIEventHelper.SendLimitedRolesPackage(Model.packageID, -1);
        MSG_PAST_DAYS.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_LIMITED_ROLES_CLOSE_PACKAGE.Listen(OpenScope, packageID =>
        {
            if (packageID == Model.packageID)
            {
                CloseSelf();
            }
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Spotlight.ShowRole(Row.roleID);
        Ui.Card.Init(-1, Row.shopPackageID);
        Ui.Card.Active &= !RoleProxy.GetInstance().IsOwnThisRole(Row.roleID);
        Ui.Days.Show([.. Enumerable.Range(0, Row.checkInAward_DropIDs.Length)], ShowDay);
        Ui.TimeLeft.CountDown(() => Guests.SecondsLeft(Row), TimeHelper.GeneralTimeFormat_2Parts, "专属升星活动key3");
    }

    private void ShowDay(UILimitedRolesPackageComponents.Day day, int index)
    {
        day.Title.Format("限定角色礼包签到日文字", index + 1);
        day.Gift.Show(DropSystem.GetInstance().GetPossibleDrop(Row.checkInAward_DropIDs[index]).Items[0]);
        day.Gift.IsClaimed = Guests.IsCollected(Row.id, index);
        day.Gift.IsChosen = day.Point.ActiveValue = Guests.CanCollect(Row.id, index);
        day.Gift.OpensTips = !day.Gift.IsChosen;
        day.Gift.Clicked.Set(() =>
        {
            Guests.CollectCheckInAward(Row.id, index);
            day.Gift.IsClaimed = Guests.IsCollected(Row.id, index);
            day.Gift.IsChosen = day.Point.ActiveValue = false;
            OpenScope.After(0, RefreshLocalizationFunction);
        });
    }
}
