/*
 * Shows the player's VIP state beside a page for one level, which the arrows turn independently of
 * the player's own level. OnOpenFunction sets _page before anything is drawn, and ShowPage then
 * draws bonuses, box and gift from it. ShowDailies also runs every second, while changes of the
 * experience redraw the whole view. PrivilegeSystem decides the sign-in, the box and the gift
 * count.
 */
namespace Game.Growth;

/// <summary>The player's VIP level with the daily sign-in, and a page for each level with its bonuses, its box and its gift.</summary>
public sealed class UIPrivilegeMainView : UIBaseView<UIPrivilegeMainComponents>
{
    /// <summary>
    /// Smaller shares are drawn as an empty bar: 0.04 becomes 0, and 0.05 stays.
    /// </summary>
    private const float LeastShownShare = 0.05f;

    /// <summary>
    /// The level whose page is open, not the player's; it has no value until the view opens.
    /// </summary>
    private PrivilegeTable _page = null!;

    private static PrivilegeSystem Privileges => SystemsManager.GetInstance().PrivilegeSystem;

    private static string TimeToMidnight =>
        TimeHelper.GeneralTimeFormat_2Parts(TimeHelper.SecondsToNewDay);

    protected override void OnLoadedFunction()
    {
        // The arrows read _page at the click. ShowPage hides them at level 0 and at the top, so
        // neither leads to a level outside the table.
        Ui.Previous.Clicked.Add(() => ShowPage(_page.Level - 1));
        Ui.Next.Clicked.Add(() => ShowPage(_page.Level + 1));
        Ui.BuyExp.JumpsTo(SystemIds.ShopPackages);
        Ui.ExpShop.Clicked.Add(() => UIManager.GetInstance().Open<UIPrivilegeExpView>());
        Ui.SignIn.Clicked.Add(Privileges.AddExp);
        Ui.OpenBox.Clicked.Add(OpenBox);
        Ui.BuyGift.Clicked.Add(BuyGift);
    }

    protected override void OnOpenFunction()
    {
        _page = Privileges.Config;
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        // Keeps the countdowns running and, since asking resets the claims on a new day, lets the
        // buttons come back after midnight while the view is open.
        OpenScope.EverySecond(ShowDailies);
        MSG_PRIVILEGE_LEVELUP.Listen(OpenScope, Celebrate);
        // A sign-in and a level-up both change this currency, so this handler also brings the
        // level text and the bar up to date.
        CoinProxy.WhenChanged(GameConstants.CURRENTY_TYPE_VIP, OpenScope, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        // The cast keeps the fraction: 30 of 120 gives 0.25, where integer division would give 0.
        var (level, share) = (Privileges.Config, Privileges.Exp / (float)Privileges.Config.Exp);
        Ui.Level.Format("VIP功能key2", level.Level);
        Ui.SignInText.Format("VIP功能key3", level.Growth);
        Ui.Exp.Value = share >= LeastShownShare ? share : 0;
        Ui.ExpText.Text = $"{Privileges.Exp}/{level.Exp}";
        Ui.ExpShop.Active = !Privileges.IsAtTop;
        // At the top level experience still collects, so the button rests only once the last price
        // is reached too.
        Ui.BuyExp.RestsFor(Privileges.IsAtTop && share >= 1 ? "tips文字key20" : null);
        // Draws the open page again instead of jumping to the player's level.
        ShowPage(_page.Level);
    }

    private void Celebrate()
    {
        Ui.Confetti.Play();
        Ui.Level.Bump(1.4f);
        UIManager.GetInstance().PlayOneShot("level-up");
    }

    private void ShowPage(int level)
    {
        _page = PrivilegeTableDatas.GetConfig(level);
        Ui.Previous.Active = level > 0;
        Ui.Next.Active = level < PrivilegeTableDatas.maxLevel;
        Ui.PageTitle.Format("VIP功能key4", level);
        Ui.NoBonus.Active = _page.Buffs.Length == 0;
        Ui.Bonuses.Show(_page.Buffs, ShowBonus);
        Ui.BoxTitle.Format("VIP功能key5", level);
        Ui.BoxGoods.ShowDrop(_page.DropId);
        ShowDailies();
        ShowGift();
    }

    private void ShowBonus(UIPrivilegeMainComponents.Bonus line, PrivilegeBuffTable buff)
    {
        line.Icon.Show(AttributeMsgTableData.GetIconName(buff.Type));
        line.Title.Key = buff.Key;
        // Only the size is shown, so a value of -0.05 reads +5%.
        line.Amount.Text = FormattableString.Invariant($"+{Math.Abs(buff.Value) * 100:0.##}%");
        // Must be read before the type is recorded below, or the flag would never appear on a
        // reached level. Pages above the player's level record nothing, so their flags stay until
        // the type is met on a reached page.
        line.Flag.Active = !Privileges.HasBuffType(buff.Type);
        if (Privileges.Level >= _page.Level)
        {
            Privileges.AddBuffType(buff.Type);
        }
    }

    private void ShowDailies()
    {
        Ui.SignInDot.ActiveValue = Privileges.CanSignIn();
        Ui.SignIn.RestsFor(Ui.SignInDot.ActiveValue ? null : "rest_today");
        Ui.SignIn.Text = Privileges.CanSignIn() ? Localization.Format("privilege_sign_in") : TimeToMidnight;
        Ui.OpenBox.Active = Ui.BoxDot.ActiveValue = Privileges.CanReceiveBox(_page.Level);
        // Empty when the box can be opened or the page is below the player's level; a countdown on
        // the player's own level; the level needed on a higher page.
        Ui.BoxNote.Text = Ui.OpenBox.Active || _page.Level < Privileges.Level ? ""
            : _page.Level == Privileges.Level ? Localization.Format("privilege_next_box", TimeToMidnight)
            : Localization.Format("VIP功能key9", _page.Level);
    }

    private void ShowGift()
    {
        var left = Privileges.GetCanReceiveGiftCount(_page.Level);
        Ui.GiftTitle.Format("VIP功能key8", _page.Level);
        Ui.GiftGoods.ShowDrop(_page.Gift.goodsID);
        Ui.Discount.Format("商店界面文字key24", _page.Gift.discount);
        Ui.BuyGift.Active = Privileges.Level >= _page.Level;
        Ui.GiftNote.Text = Ui.BuyGift.Active
            ? $"{Localization.Format("VIP功能key10")} ({left}/{_page.Gift.purchaseTimes})"
            : Localization.Format("VIP功能key9", _page.Level);
        // The remaining purchases choose the button's content, while the player's level decided
        // above whether it shows at all.
        if (Privileges.CanReceiveGift(_page.Level))
        {
            Ui.BuyGift.ShowProduct(_page.Gift.paymentID);
        }
        else
        {
            Ui.BuyGift.ShowUnavailable();
        }
    }

    private void OpenBox()
    {
        // Null means that the box was not available, and then no rewards are shown; the dailies
        // are redrawn either way.
        if (Privileges.ReceiveFreeDailyBox(_page.Level) is { } goods)
        {
            UICommonTools.ShowRewards(goods);
        }

        ShowDailies();
    }

    // The page may have been turned by the time the store answers.
    private void BuyGift()
    {
        var level = _page;
        PayProxy.GetInstance().PayInReal(level.Gift.paymentID, () =>
        {
            PrivilegeSystem.ReceiveGift(level.Level);
            // Draws the gift of the page open now, which may differ from the level paid for.
            ShowGift();
        });
    }
}
