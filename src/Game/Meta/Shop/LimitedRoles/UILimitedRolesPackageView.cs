/*
 * Shows one guest hero at a time on a main, a check-in and a star page. _row holds the guest on
 * view and the drawing methods read it, so Choose has to run before them. Opening takes the row
 * from the model; a tap on another entrance replaces it and redraws the window through
 * RefreshLocalizationFunction. Messages redraw just the part they concern, or close the window
 * when its guest's package closes.
 */
namespace Game.Meta;

/// <summary>A guest hero with its package, its week of check-in gifts and its star gifts, and the way to the other guests.</summary>
public sealed class UILimitedRolesPackageView : UIBaseView<UILimitedRolesPackageComponents, UILimitedRolesPackageModel>
{
    /// <summary>
    /// The page numbers are both the value of Ui.Pages and the index into its children, so they
    /// must follow the order of the children.
    /// </summary>
    private const int MainPage = 0;
    private const int CheckInPage = 1;
    private const int RisingStarPage = 2;

    /// <summary>
    /// Null until the first opening; afterwards it is the guest chosen last, which may differ from
    /// Model.packageID.
    /// </summary>
    private LimitedRolesPackageTableData _row = null!;

    private static LimitedRolesPackageSystem Guests => LimitedRolesPackageSystem.GetInstance();

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Guests.Init();
        // Index 0 needs at least one guest, which is why the systems are opened and the guests set
        // up first.
        return new UILimitedRolesPackageModel(Guests.EntryModels[0].id);
    }

    protected override void OnLoadedFunction()
    {
        Ui.CheckIn.Clicked.Add(() => Turn(CheckInPage));
        Ui.RisingStar.Clicked.Add(() => Turn(RisingStarPage));
        Ui.CheckInBack.Clicked.Add(() => Turn(MainPage));
        Ui.StarsBack.Clicked.Add(() => Turn(MainPage));
        // The watches are set up at loading, before a guest is chosen. IsOpen is asked first, so
        // that a closed window does not read _row.
        Ui.DayPoint.Watch(() => IsOpen && Guests.HasCheckInGift(_row));
        Ui.StarPoint.Watch(() => IsOpen && SystemsManager.GetInstance().roleSystem.GetRedpointNode_RisingStar(_row.roleID));
    }

    protected override void OnOpenFunction()
    {
        Choose(Rows<LimitedRolesPackageTableData>.Get(Model.packageID));
        // A hero obtained while the window is open makes its package card pointless, so the card
        // is checked again.
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => ShowPackage());
        MSG_LIMITED_ROLES_ENTRY_MODEL_CHANGED.Listen(OpenScope, ShowEntrances);
        MSG_LIMITED_ROLES_CLOSE_PACKAGE.Listen(OpenScope, packageID =>
        {
            if (packageID == _row.id)
            {
                CloseSelf();
            }
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowEntrances();
        Ui.Stage.Show(_row.roleID);
        Ui.TimeLeft.CountDown(SecondsLeft, TimeHelper.GeneralTimeFormat_3Parts, "专属升星活动key3");
        ShowPackage();
        ShowDays();
        Ui.Stars.Refresh(_row.roleID);
        Ui.Stars.SetTimer(SecondsLeft);
    }

    private long SecondsLeft() => Guests.SecondsLeft(_row);

    /// <summary>
    /// Switches the guest and returns to the main page, but draws nothing of the new guest; the
    /// entrance's handler calls RefreshLocalizationFunction right after it.
    /// </summary>
    private void Choose(LimitedRolesPackageTableData row)
    {
        _row = row;
        ShowPage(MainPage);
        BIEventHelper.SendLimitedRolesPackage(row.id, -1);
    }

    private void Turn(int page)
    {
        ShowPage(page);
        Ui.Pages.Children[page].SlideIn();
    }

    private void ShowPage(int page)
    {
        Ui.Pages.Val = page;
        // The main page and the check-in page share one title.
        Ui.Panel.TitleKey = page == RisingStarPage ? "专属升星活动key1" : "限定角色礼包标签文字";
    }

    private void ShowEntrances()
    {
        var guests = Guests.EntryModels;
        // With a single guest there is nothing to switch to, so the whole bar is hidden.
        Ui.Entrances.Parent.Active = guests.Count > 1;
        Ui.Entrances.Show(guests, (entrance, guest) =>
        {
            entrance.Root.Name = $"{guest.id}";
            entrance.Portrait.Show(guest.promotionRes);
            entrance.Chosen.Active = guest == _row;
            entrance.Point.Watch(() => Guests.CheckInRedpoint(guest));
            entrance.Timer.CountDown(() => Guests.SecondsLeft(guest), TimeHelper.GeneralTimeFormat_3Parts);
            entrance.Root.Clicked.Set(() =>
            {
                // A tap on the guest already on view changes nothing: the current page stays and
                // no event is sent.
                if (guest != _row)
                {
                    Choose(guest);
                    RefreshLocalizationFunction();
                }
            });
        });
    }

    private void ShowPackage()
    {
        Ui.Card.Init(-1, _row.shopPackageID);
        // Runs after Init, and the &= can only hide: a card that Init left inactive stays so even
        // when the hero is not owned.
        Ui.Card.Active &= !RoleProxy.GetInstance().IsOwnThisRole(_row.roleID);
    }

    /// <summary>
    /// Days count from 0 in the data and from 1 in the titles: seven drops give the indexes 0 to 6
    /// and the titles 1 to 7.
    /// </summary>
    private void ShowDays() => Ui.Days.Show([.. Enumerable.Range(0, _row.checkInAward_DropIDs.Length)], ShowDay);

    private void ShowDay(UILimitedRolesPackageComponents.Day day, int index)
    {
        day.Title.Format("限定角色礼包签到日文字", index + 1);
        day.Gift.Show(DropSystem.GetInstance().GetPossibleDrop(_row.checkInAward_DropIDs[index]).Items[0]);
        day.Gift.IsClaimed = Guests.IsCollected(_row.id, index);
        day.Gift.IsChosen = day.Point.ActiveValue = Guests.CanCollect(_row.id, index);
        day.Gift.OpensTips = !day.Gift.IsChosen;
        day.Gift.Clicked.Set(() =>
        {
            Guests.CollectCheckInAward(_row.id, index);
            OpenScope.After(0, ShowDays);
        });
    }
}
