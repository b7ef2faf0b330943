/*
 * Lets the player choose a running project, pull from it and trade blue diamonds for missing
 * tickets. Select sets the chosen project and its scenery, then ShowState redraws whatever changes
 * with time or balance; it also runs every second and after each purchase or pull. Pull either
 * calls Summon and opens the effect view, or leads through OfferTickets to the exchange panel,
 * whose confirm button buys the tickets but does not pull.
 */
using static Game.Meta.GachaRoleCardSystem;

namespace Game.Meta;

/// <summary>The running card projects, the featured hero of the chosen one, and the pulls.</summary>
public sealed class UIGachaRoleCardView : UIBaseView<UIGachaRoleCardComponents>
{
    /// <summary>
    /// Filled by Select, which must run before Ticket or ShowState is used.
    /// </summary>
    private GachaRoleCardTableData _project = null!;
    /// <summary>
    /// Set by OfferTickets before the exchange panel appears, and bought as it stands when the
    /// player confirms.
    /// </summary>
    private int _missingTickets;

    private static GachaRoleCardProxy Store => GachaRoleCardProxy.GetInstance();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    private int Ticket => _project.drowItemID;

    /// <summary>
    /// The first call only closes the exchange panel if it is open; the next one closes the view.
    /// The panel's cancel button relies on this.
    /// </summary>
    public override void Dismiss()
    {
        if (Ui.Exchange.Active)
        {
            Ui.Exchange.Active = false;
        }
        else
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Odds.Clicked.Add(() => Views.Open<UIGachaRoleCardPreviewView>(new UIGachaRoleCardPreviewModel(_project.normalPoolID)));
        Ui.Shop.Clicked.Add(() => Views.Open<UIGachaRoleCardShopView>());
        Ui.Vip.Clicked.Add(() => Views.Open<UIGachaRoleCardVipView>());
        Ui.VipDot.Watch(() => Store.EnableReceiveVipGift_daily());
        Ui.RoleTips.Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.RoleTips, _project.roleID));
        Ui.Once.Clicked.Add(() => Pull(1));
        Ui.Ten.Clicked.Add(() => Pull(TenFold));
        Ui.Video.Clicked.Add(() => AdSystem.GetInstance().PlayAd(AdID, PayVideo));
        Ui.Video.Refused.Add(() => UICommonTools.ShowTips("rest_today"));
        Ui.Cancel.Clicked.Add(Dismiss);
        Ui.Previous.Clicked.Add(() => Step(-1));
        Ui.Next.Clicked.Add(() => Step(1));
        Ui.Confirm.Clicked.Add(() =>
        {
            Ui.Exchange.Active = false;
            // The project may end while the panel is open, so it is asked again before diamonds
            // are spent on its ticket. The coins fly only if the purchase succeeded.
            if (_project.IsRunning && GachaRoleCardSystem.GetInstance().BuyTickets(Ticket, _missingTickets))
            {
                MSG_FLYING_COIN.Post(Ticket, _missingTickets, Ui.Confirm.Position, true);
            }

            ShowState();
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Exchange.Active = false;
        // With no project running, the first row of the table is shown instead, so that there is
        // always one to draw.
        Select(RunningProjects.FirstOrDefault() ?? Rows<GachaRoleCardTableData>.All[0]);
        // Keeps the countdown moving and notices when the chosen project ends.
        OpenScope.EverySecond(ShowState);
    }

    protected override void RefreshLocalizationFunction() => ShowState();

    private void Select(GachaRoleCardTableData project)
    {
        _project = project;
        TopBarModel.ShowTokenIDs = [Ticket, ScoreCurrencyType, GameConstants.CURRENCY_TYPE_BLUE_DIAMOND];
        Ui.Backdrop.Show(project.backgroundAsset);
        Ui.Hero.ShowRole(project.roleID);
        Ui.Hero.PopIn(from: 0.6f);
        ShowState();
    }

    private void Step(int direction)
    {
        var running = RunningProjects;
        // A step past either end finds null and changes nothing. If the chosen project has left
        // the list, IndexOf gives -1 and a step forward lands on the first.
        if (running.ElementAtOrDefault(Array.IndexOf(running, _project) + direction) is { } next)
        {
            Select(next);
        }
    }

    private void ShowState()
    {
        var running = RunningProjects;
        // When no other project runs, the ended one stays on screen with its clock held at zero.
        if (!_project.IsRunning && running is [var first, ..])
        {
            // The hero has left while the player was looking.
            Ui.Exchange.Active = false;
            // Select calls ShowState again for the new project, so this pass must stop here or it
            // would go on to draw everything twice.
            Select(first);
            return;
        }

        var hero = RoleTexts.Name(_project.roleID);
        Ui.Projects.Show(running, ShowProject);
        Ui.Previous.Active = running.Length > 0 && running[0] != _project;
        Ui.Next.Active = running.Length > 0 && running[^1] != _project;
        Ui.Clock.Active = !_project.IsPermanent;
        Ui.TimeLeft.Format("角色卡池Key9", TimeHelper.GeneralTimeFormat_2Parts(Math.Max(0, _project.SecondsLeft)));
        Ui.Title.Text = _project.IsPermanent ? Localization.Format("角色卡池key12") : hero;
        Ui.Description.Key = _project.describeText;
        // A count of 1 means that the next pull is drawn from the sure pool.
        Ui.Pity.Format(_project.IsPermanent ? "角色卡池Key2" : "角色卡池Key10", Store.GetRemainFloorsNumber(_project.id), hero, hero);
        Ui.RoleTips.Active = !_project.IsPermanent;
        Ui.Once.ShowCost(Ticket, 1);
        Ui.Ten.ShowCost(Ticket, TenFold);
        Ui.OnceText.Format("角色卡池Key4", 1);
        Ui.TenText.Format("角色卡池Key4", TenFold);
        Ui.TenDot.ActiveValue = Wallet.CanAfford(Ticket, TenFold);
        Ui.Video.SetTexts(Rows<AdTableData>.Get(AdID).CurrencyText, Localization.Format("gacha_free_ticket"));
        Ui.Video.SetInteractable(!Store.Data.IsAdDay);
    }

    private void ShowProject(UIGachaRoleCardComponents.Project card, GachaRoleCardTableData project)
    {
        card.Root.Name = $"Project_{project.id}";
        // Set replaces the handler, as this runs again for each card every second; adding would
        // pile handlers up.
        card.Root.Clicked.Set(() => Select(project));
        card.Picture.Show(project.cardIconAsset);
        card.Chosen.Active = project == _project;
        card.Timer.Text = project.IsPermanent
            ? Localization.Format("角色卡池Key3")
            : Localization.Format("角色卡池Key9", TimeHelper.GeneralTimeFormat_2Parts(project.SecondsLeft));
    }

    /// <summary>
    /// Summon returns null if the project ended since the last tick; then nothing is paid and no
    /// view opens.
    /// </summary>
    private void Pull(int pulls)
    {
        if (!Wallet.CanAfford(Ticket, pulls))
        {
            // Only the shortfall is offered: ten pulls with 7 tickets in hand ask for 3, which at
            // a price of 200 cost 600 blue diamonds.
            OfferTickets(pulls - (int)Wallet.GetNumber(Ticket));
        }
        else if (GachaRoleCardSystem.GetInstance().Summon(_project, pulls, (pulls == 1 ? Ui.Once : Ui.Ten).Position) is { } result)
        {
            Views.Open<UIGachaRoleCardEffectView>(new UIGachaRoleCardEffectModel(result));
            ShowState();
        }
    }

    private void OfferTickets(int missing)
    {
        // Without enough diamonds for the whole shortfall the exchange is not offered, and the
        // player is shown what is lacking instead.
        if (!Wallet.CanAfford(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, missing * BuleDiamond2Ticket))
        {
            UILackView.Show(Ticket);
            return;
        }

        _missingTickets = missing;
        Ui.ExchangeText.Format(Ticket == SummonCurrencyType ? "抽卡蓝钻消耗key2" : "抽卡蓝钻消耗key3", missing * BuleDiamond2Ticket, missing);
        Ui.Given.Show(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, missing * BuleDiamond2Ticket);
        Ui.Taken.Show(DropContentItemType.Currency, Ticket, missing);
        Ui.Exchange.Active = true;
        Ui.ExchangePlate.PopIn();
    }

    /// <summary>
    /// Called through PlayAd; the day is marked as used before the reward is added, and ShowState
    /// then disables the button.
    /// </summary>
    private void PayVideo()
    {
        var ad = Rows<AdTableData>.Get(AdID);
        Store.Data.IsAdDay = true;
        Wallet.AddCoinWithAnimation((int)ad.EffectNum_1, (int)ad.EffectNum_2, Ui.Video.Position, false, true, CurrencyObtainPass.抽角色卡);
        ShowState();
    }
}
