using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The hero tries on the wings above two pages: feeding them, and their skins.</summary>
public sealed class UIWingView : UIBaseView<UIWingComponents>
{
    private const int GrowthTab = 0;
    private const int ShownBonuses = 2;
    private const float SmallestFill = 0.06f;
    private const float GainHeight = 110;

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    private static WingProxy Store => WingProxy.GetInstance();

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
        Ui.Upgrade.Clicked.Add(() => IfAffordable(() => Feed(Wings.AddExp)));
        Ui.FastUpgrade.Clicked.Add(() => IfAffordable(OfferFullLevel));
        Ui.Upstage.Clicked.Add(() => IfAffordable(Upstage));
        Ui.Skins.Shown.Add(skin => TryOn(Rows<WingAvatarTableData>.Get(skin.ID)));
        Ui.Skins.Raised.Add(Celebrate);
        Ui.GrowDot.Watch(() => Wings.CanGrow);
        Ui.SkinDot.Watch(() => Wings.EnableAddSkin());
    }

    protected override void OnOpenFunction()
    {
        Ui.Stage.Show(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Display.SetSilently(Store.DisplayWing);
        Ui.Tabs.Select(GrowthTab);
        MSG_COIN_CHANGED.Listen(OpenScope, (currency, _, _, _, _) =>
        {
            if (currency is CURRENCY_TYPE_DIAMOND or CURRENCY_TYPE_WING_BLUE or CURRENCY_TYPE_WING_YELLOW)
            {
                ShowCosts();
            }
        });
    }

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

    private static void IfAffordable(Action act)
    {
        if (Array.Find(Costs, cost => !CoinProxy.GetInstance().CanAfford(cost.Currency, cost.Amount)) is { Currency: > 0 } lacking)
        {
            UILackView.Show(lacking.Currency);
            return;
        }

        act();
    }

    private void ShowTab(int tab)
    {
        (Ui.Growth.Active, Ui.Skins.Active) = (tab == GrowthTab, tab != GrowthTab);
        BIEventHelper.SendWingEvent(tab + 1);
        if (tab == GrowthTab)
        {
            ShowGrowth();
        }
        else
        {
            Ui.Skins.Open(new WingSkins());
        }
    }

    private void TryOn(WingAvatarTableData skin)
    {
        Ui.SkinName.Key = skin.nameKey;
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
        Ui.ThisLevel.Text = $"Lv.{Store.Level}";
        Ui.NextLevel.Text = next.Level > Store.Level ? $"Lv.{next.Level}" : "";
        Ui.Exp.Value = isTop ? 1 : Math.Clamp((float)Wings.Exp / Wings.ExpNeeded, SmallestFill, 1);
        Ui.ExpText.Text = isTop ? Localization.Format("UIKey_Ring_MainMaxLv") : $"{Math.Min(Wings.Exp, Wings.ExpNeeded)}/{Wings.ExpNeeded}";
        Ui.LevelsLeft.Format("WingPhaseTips", Wings.Phase.maxLv - Store.Level);
        Ui.Bonuses.Show(BonusesNowAndNext(), (line, bonus) => line.Root.Show(bonus.AttributeID, bonus.Now, isTop ? null : bonus.Next));
        var skill = WingSkins.Describe(Worn).Skill;
        Ui.Skill.Show(skill.ID, skill.Level, skill.Condition);
        ShowCosts();
    }

    private static List<(int AttributeID, float Now, float Next)> BonusesNowAndNext()
    {
        var next = Wings.tableDatas.GetAttributeValuesOfLevel(Wings.Next.Stage, Wings.Next.Level);
        return [.. Wings.Phase.BonusesAt(Store.Level).Take(ShownBonuses)
            .Select((now, i) => (now.Mark.affectedAttributeID, now.Value, next.ElementAtOrDefault(i).Value))];
    }

    private void ShowCosts()
    {
        Ui.Costs.Show(Wings.Next.Stage < 1 ? [] : Costs, (pill, cost) =>
        {
            pill.Icon.Show(CurrencyHelper.GetCurrencyIconName(cost.Currency));
            UIHelper.SetPrice(pill.Amount, cost.Currency, cost.Amount);
        });
        Ui.Upstage.Active = Wings.EnableUpstage();
        Ui.Upgrade.Active = Ui.FastUpgrade.Active = !Ui.Upstage.Active;
        Ui.Upgrade.Interactable = Ui.FastUpgrade.Interactable = Wings.EnableAddExp();
        Ui.UpgradeDot.ActiveValue = Ui.UpstageDot.ActiveValue = Wings.CanGrow;
    }

    private void OfferFullLevel()
    {
        var count = Wings.GetCouldAddExpCount();
        var costs = Costs.Select(cost => $"{Localization.Format(CurrencyHelper.GetCurrencyNameKey(cost.Currency))} ×{cost.Amount * count}");
        var question = Localization.Format("一键升级提示文本", string.Join(" + ", costs));
        UIInfoConfirmView.Ask("通用key提示", question, () => Feed(() => Wings.AddExpToNextLevel(count)));
    }

    private void Feed(Func<long> feed)
    {
        var level = Store.Level;
        var gained = feed();
        RefreshLocalizationFunction();
        if (gained < 1)
        {
            return;
        }

        FloatGain(gained);
        UIManager.GetInstance().PlayOneShot(Store.Level > level ? "level-up" : "upgrade");
        Ui.Wings.Bump(1.06f);
        if (Store.Level > level)
        {
            Celebrate();
        }
    }

    private void FloatGain(long gained)
    {
        var label = Ui.Gain;
        label.KillTweens();
        (label.Text, label.Alpha, label.LocalPosition) = ($"+{gained}", 1, Vector2.Zero);
        label.TweenLocalY(-GainHeight, 0.5f).WithEase(Ease.OutCubic).Unscaled();
        label.TweenAlpha(0, 0.1f).WithDelay(0.5f).Unscaled();
    }

    private void Upstage()
    {
        var bonuses = BonusesNowAndNext();
        if (Wings.Upstage())
        {
            RefreshLocalizationFunction();
            UIManager.GetInstance().Open<UIGearStageView>(new UIGearStageModel(Worn.iconName, Store.Stage, bonuses));
        }
    }

    private void Celebrate()
    {
        Ui.Feathers.Play();
        Ui.Stage.PlayLevelUp();
    }
}
