/*
 * Shows level, experience, bonuses and costs on the growth page, and leaves the other page to
 * WingSkins. A tap, a tick of the long-press timer and a confirmed full level all go through Feed,
 * which checks the currency, lets WingSystem make the step and redraws. Messages about the wings
 * redraw the open page, and changes of three currencies redraw the costs. The growth page puts the
 * worn wings on the hero, the skins page the selected ones.
 */
using Scheduler;
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The hero tries on the wings above two pages: feeding them, and their skins.</summary>
public sealed class UIWingView : UIBaseView<UIWingComponents>
{
    private const int GrowthTab = 0;
    /// <summary>
    /// A smaller share is drawn at this one: 2 of 100 fills 0.06 of the bar, not 0.02.
    /// </summary>
    private const float SmallestFill = 0.06f;
    private const int AutoUpgradeInterval = 250;

    private readonly WingSkins _skins = new();

    private int _triedOnID;
    /// <summary>
    /// Holds the running timer of the automatic feeding; null means that none runs.
    /// </summary>
    private Entry? _autoUpgrade;

    /// <summary>Whether the wings are being fed step by step, until the player stops it or a step fails.</summary>
    public bool IsAutoUpgrade => _autoUpgrade != null;

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    private static WingProxy Store => WingProxy.GetInstance();

    /// <summary>
    /// Once the next stage can be entered, its price replaces that of feeding, so the cost row and
    /// the search for a missing currency agree on what is asked.
    /// </summary>
    private static (int Currency, int Amount)[] Costs => Wings.EnableUpstage() ? Wings.Phase.upStageConsume : Wings.Phase.upgradeConsume;

    private static WingAvatarTableData Worn => Rows<WingAvatarTableData>.Get(Store.AvatarID);

    public override UIModel? CreateSample()
    {
        Store.UnlockAvatar(Wings.tableDatas.StarredSkins[0].id);
        Array.ForEach(Costs, cost => CoinProxy.GetInstance().Gain(cost.Currency, cost.Amount * 80, CurrencyObtainPass.Default));
        Wings.AddExp();
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(ShowTab);
        Ui.Display.Changed.Add(isOn => Store.DisplayWing = isOn);
        Ui.Upgrade.Clicked.Add(() => Feed(Wings.AddExp));
        Ui.Upgrade.Add<LongPressListener>().OnLongPressCallback = (_, _) => StartAutoUpgrade();
        Ui.StopAutoUpgrade.Clicked.Add(StopAutoUpgrade);
        Ui.Upgrade.Refused.Add(ShowObstacle);
        Ui.FastUpgrade.Clicked.Add(OfferFullLevel);
        Ui.FastUpgrade.Refused.Add(ShowObstacle);
        Ui.Upstage.Clicked.Add(() => Wings.Upstage());
        Ui.Upstage.Refused.Add(ShowObstacle);
        Ui.ObtainUpstageCoin.JumpsTo(SystemIds.Arena);
        Ui.StageInfo.Clicked.Add(ShowStage);
        // The id is kept in _triedOnID so that coming back from the growth page opens the skins at
        // the same one; OnOpenFunction clears it.
        Ui.Skins.Shown.Add(skin => TryOn(Rows<WingAvatarTableData>.Get(_triedOnID = skin.ID)));
        Ui.Skins.Raised.Add(Celebrate);
        Ui.GrowDot.Watch(() => Wings.CanGrow);
        Ui.SkinDot.Watch(() => Wings.EnableAddSkin());
    }

    protected override void OnOpenFunction()
    {
        _triedOnID = 0;
        Ui.Stage.Show(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Display.SetSilently(Store.DisplayWing);
        Ui.Tabs.Select(GrowthTab);
        MSG_WING_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_WING_SWITCH_WING.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_WING_UNLOCK_WING.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_COIN_CHANGED.Listen(OpenScope, (currency, _, _, _, _) =>
        {
            if (currency is CURRENCY_TYPE_DIAMOND or CURRENCY_TYPE_WING_BLUE or CURRENCY_TYPE_WING_YELLOW)
            {
                ShowCosts();
            }
        });
    }

    protected override void OnCloseFunction() => StopAutoUpgrade();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Level.Format("WingLv", Store.Stage, Store.Level);
        if (Ui.Tabs.Selected == GrowthTab)
        {
            ShowGrowth();
        }
        else
        {
            Ui.Skins.Refresh();
        }
    }

    private static void ShowStage()
    {
        if (Wings.EnableUpstage())
        {
            UIManager.GetInstance().Open<UIWingUpstageView>();
        }
        else
        {
            UIManager.GetInstance().Open<UIWingMsgView>();
        }
    }

    /// <summary>Why the wings do not grow now: they are at the top, or something is missing, whose sources are shown.</summary>
    private static void ShowObstacle()
    {
        // A next stage below 1 means that no step is left. ShowGrowth and ShowCosts read the same
        // mark.
        if (Wings.Next.Stage < 1)
        {
            UICommonTools.ShowTips("tips文字key20");
            return;
        }

        // The last plumes may have led to the next stage, for which nothing need be missing.
        if (Array.Find(Costs, cost => !CoinProxy.GetInstance().CanAfford(cost.Currency, cost.Amount)) is { Currency: > 0 } missing)
        {
            // Reached only when a cost was found: with nothing missing, Array.Find gives (0, 0),
            // which the pattern rejects by its currency of 0.
            UILackView.Show(missing.Currency);
        }
    }

    private void ShowTab(int tab)
    {
        (Ui.Growth.Active, Ui.Skins.Active) = (tab == GrowthTab, tab != GrowthTab);
        Ui.Title.Key = tab == GrowthTab ? "WingTitle" : "翅膀皮肤页签名称";
        // Tabs are reported counting from 1, so growth is 1 and the skins are 2.
        BIEventHelper.SendWingEvent(tab + 1);
        if (tab == GrowthTab)
        {
            ShowGrowth();
        }
        else
        {
            // Without this the timer would go on spending currency while the growth page is
            // hidden.
            StopAutoUpgrade();
            Ui.Skins.Open(_skins, _triedOnID);
        }
    }

    private void TryOn(WingAvatarTableData skin)
    {
        Ui.SkinName.Key = skin.nameKey;
        // Wings already on the hero are left alone; otherwise every redraw, such as the one after
        // each feeding, would replay the pop-in.
        if (Ui.Wings.Figure != skin.assetName)
        {
            Ui.Wings.Figure = skin.assetName;
            Ui.Wings.PopIn(from: 0.5f);
        }
    }

    private void ShowGrowth()
    {
        var next = Wings.Next;
        var isTop = next.Stage < 1;
        TryOn(Worn);
        Ui.ThisLevel.Text = isTop ? $"{Store.Level}" : UIHelper.FormatLevel(Store.Level);
        // At level 5 a next level of 6 is shown, while one of 5 or lower leaves the text blank.
        Ui.NextLevel.Text = next.Level > Store.Level ? UIHelper.FormatLevel(next.Level) : "";
        Ui.Exp.Value = isTop ? 1 : Math.Clamp((float)Wings.Exp / Wings.ExpNeeded, SmallestFill, 1);
        // Surplus experience is capped here as in the bar: 130 of 100 reads 100/100.
        Ui.ExpText.Text = isTop ? Localization.Format("UIKey_Ring_MainMaxLv") : $"{Math.Min(Wings.Exp, Wings.ExpNeeded)}/{Wings.ExpNeeded}";
        Ui.LevelsLeft.Format("WingPhaseTips", Wings.Phase.maxLv - Store.Level);
        Ui.Bonuses.Show(Wings.BonusesNowAndNext(), static (line, bonus) =>
            line.Root.Show(bonus.AttributeID, bonus.Now, bonus.Next, isTop: bonus.Next is null));
        var skill = WingSkins.Describe(Worn).Skill;
        Ui.Skill.Show(skill.ID, skill.Level, skill.Condition, skill.Icon);
        ShowCosts();
    }

    private void ShowCosts()
    {
        Ui.CostRow.Active = Wings.Next.Stage > 0;
        Ui.Costs.Show(Costs, static (pill, cost) => pill.Root.Show(cost.Currency, cost.Amount));
        (Ui.AutoUpgrade.Active, Ui.Steps.Active) = (IsAutoUpgrade, !IsAutoUpgrade);
        var isWaiting = Wings.EnableUpstage();
        Ui.Upstage.Active = isWaiting;
        Ui.Upgrade.Active = Ui.FastUpgrade.Active = !isWaiting;
        Ui.Upgrade.Interactable = Wings.EnableAddExp();
        // Button and dot share one value, so the dot is lit just when the stage can be entered and
        // paid for.
        Ui.Upstage.Interactable = Ui.UpstageDot.ActiveValue = isWaiting && Wings.EnableUpstage_currency();
        // The quick button and both dots go together, and stay off while the next stage waits to
        // be entered.
        Ui.FastUpgrade.Interactable = Ui.FeedDot.ActiveValue = Ui.UpgradeDot.ActiveValue = !isWaiting && Wings.CanGrow;
    }

    private void OfferFullLevel()
    {
        // The count is taken before the question and reused on confirmation, so the steps asked
        // for match the price shown. With 3 steps at 20 each, the text says x60.
        var count = Wings.GetCouldAddExpCount(out var costs);
        var price = costs.Select(cost => $"<sprite name={CurrencyHelper.GetCurrencyIconName(cost.Currency)}>x{cost.Amount * count}");
        var question = Localization.Format("一键升级提示文本", string.Join(' ', price));
        UIInfoConfirmView.Ask("通用key提示", question, () => Feed(() => Wings.AddExpToNextLevel(count)), isGrave: true);
    }

    /// <summary>Makes a step and answers whether it was made. A player who cannot pay is shown where plumes come from.</summary>
    private bool Feed(Func<long> feed)
    {
        // The answer false, given here before anything is fed, also ends the automatic feeding,
        // since OnSchedulerCallback stops on it.
        if (!Wings.EnableAddExp_currency())
        {
            ShowObstacle();
            return false;
        }

        // Read before feeding, because the sound and the celebration depend on whether the step
        // raised it.
        var level = Store.Level;
        var gained = feed();
        // Redrawn before the gain is tested, so the page is up to date even after a step that
        // gained nothing.
        RefreshLocalizationFunction();
        if (gained < 1)
        {
            return false;
        }

        Ui.Gains.ShowAddedExp(gained);
        Ui.BarSparks.Play();
        UIManager.GetInstance().PlayOneShot(Store.Level > level ? "level-up" : "upgrade");
        Ui.Wings.Bump(1.06f);
        if (Store.Level > level)
        {
            Celebrate();
        }

        return true;
    }

    private void StartAutoUpgrade()
    {
        // A second timer would overwrite the handle of the first, which StopAutoUpgrade could then
        // no longer dispose.
        if (!IsAutoUpgrade)
        {
            _autoUpgrade = OpenScope.Every(AutoUpgradeInterval, OnSchedulerCallback);
            ShowCosts();
        }
    }

    private void OnSchedulerCallback()
    {
        if (!Feed(Wings.AddExp))
        {
            StopAutoUpgrade();
        }
    }

    /// <summary>
    /// Leaving the page or closing the view calls this whether or not a timer runs, hence the null
    /// check. The field must be cleared before ShowCosts, which reads IsAutoUpgrade to bring the
    /// step buttons back.
    /// </summary>
    private void StopAutoUpgrade()
    {
        _autoUpgrade?.Dispose();
        _autoUpgrade = null;
        ShowCosts();
    }

    private void Celebrate()
    {
        Ui.Feathers.Play();
        Ui.Stage.PlayLevelUp();
    }
}
