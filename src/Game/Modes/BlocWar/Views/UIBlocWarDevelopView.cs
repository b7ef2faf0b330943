/*
 * Lets the player pick one attribute of their faction and donate energy to it. The selected
 * attribute drives everything: Exp and Level are worked out from it at each read, and the buttons
 * follow them. Donate sends the request through BlocWarProxy, and its reply spends the coins and
 * redraws the whole view. A refresh message or a tap on another attribute leads to the same
 * redraw, so RefreshLocalizationFunction is the one place that brings the screen up to date.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>Where energy is donated to the faction's attributes, below the factions in the order of their strength.</summary>
public sealed class UIBlocWarDevelopView : UIBaseView<UIBlocWarDevelopComponents>
{
    /// <summary>
    /// Indexed by the attribute's number less one, so the order must follow the enum, whose values
    /// have to start at 1.
    /// </summary>
    private static readonly string[] Icons = ["icon-power", "icon-sword", "icon-shield"];

    private FactionclashAttributeType _selected = FactionclashAttributeType.Strength;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private int Exp => BlocWarProxy.ExpOf(War.GetGroupInfo(), _selected);

    private GroupAttributeTable Level => BlocWarTableDatas.GetCurrentLevelConfig(_selected, Exp);

    public override UIModel? CreateSample() => BlocWarSamples.Join(this);

    protected override void OnLoadedFunction()
    {
        Ui.Rules.Clicked.Add(() => UIBlocWarHelperView.Show(2));
        Ui.UpgradeBtn.Clicked.Add(() => Donate(1));
        // Donates no more than the level still lacks: with Require 500, Exp 420 and 200 energy
        // held, 80 is sent. The amount is worked out at the tap, not when the handler is added.
        Ui.FastUpgradeBtn.Clicked.Add(() => Donate(Math.Min(BlocWarProxy.EnergyHeld, Level.Require - Exp)));
    }

    protected override void OnOpenAnimationDoneFunction() =>
        UIBlocWarHelperView.ShowOnce(2, Player.PLAYER_FLAG_BLOCWAR_DEVELOPPANEL_FIRST_ENTER);

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Attributes.Show(Enum.GetValues<FactionclashAttributeType>(), ShowAttribute);
        RefreshButtons();
        Ui.Progress.Show(BlocWarLadder.Faction);
        Ui.Factions.Show(War.GetStrengthRank_Calc_UI() ?? [], ShowFaction);
        Ui.Camp.Active = Ui.Factions.Count == 0;
    }

    private static void ShowFaction(UIBlocWarDevelopComponents.Faction cell, BlocGroupRankInfo faction)
    {
        var look = Rows<GroupTable>.Get(faction.Group);
        cell.Root.Show(look.Icon5);
        cell.Disc.Show(look.Icon3);
        cell.Flag.Show(look.Icon4);
        cell.Mine.Active = faction.Group == War.GroupID;
        cell.Place.Text = $"NO.{faction.Rank}";
        var strength = BlocWarTableDatas.GetGroupLevel(FactionclashAttributeType.Strength, War.GetStrengthExp(faction.Group));
        cell.Strength.Text = UIHelper.FormatLevel(strength);
        // The buff is a multiplier, so 1.1 becomes a bonus of about 10% and 0.9 a malus of about
        // 10%; exactly 1 gets the neutral text.
        var bonus = War.GetGroupStrengthBuffValue(faction.Group) - 1;
        cell.Bonus.Format(
            bonus > 0 ? "阵营争锋阵营强度效果描述1" : bonus < 0 ? "阵营争锋阵营强度效果描述3" : "阵营争锋阵营强度效果描述2",
            UIHelper.FormatPercent(bonus));
    }

    private void ShowAttribute(UIBlocWarDevelopComponents.Line line, FactionclashAttributeType type)
    {
        var exp = BlocWarProxy.ExpOf(War.GetGroupInfo(), type);
        var level = BlocWarTableDatas.GetCurrentLevelConfig(type, exp);
        line.Root.Name = $"{type}";
        line.Ring.Active = type == _selected;
        line.Icon.Show(Icons[(int)type - 1]);
        line.Title.Format($"阵营争锋养成点{(int)type}", level.Level);
        line.Effect.Format($"阵营争锋养成点描述{(int)type}", level.AttributeParameters_Add.Value);
        line.Cost.Show(CurrencyHelper.GetCurrencyIconName(CURRENCY_TYPE_BLOCWAR_EXP_COIN));
        // Bar and amount count from the start of the level: exp 120 with Start 100 and
        // CurrentLevelRequire 50 gives 0.4 and "20/50". The top level is shown full, without the
        // division.
        line.Bar.Value = level.IsMax ? 1 : (float)(exp - level.Start) / level.CurrentLevelRequire;
        line.Amount.Text = level.IsMax
            ? Localization.Format("阵营争锋恢复弹窗描述4")
            : $"{exp - level.Start}/{level.CurrentLevelRequire}";
        // Lines are filled again at each refresh, so the handler is set rather than added;
        // otherwise taps could pile up handlers.
        line.Root.Clicked.Set(() =>
        {
            _selected = type;
            RefreshLocalizationFunction();
        });
    }

    private void RefreshButtons()
    {
        var energy = BlocWarProxy.EnergyHeld;
        // A null reason means that a donation is possible, and it also lights the dot. The top
        // level is checked first, so its message wins even when no energy is held.
        var reason = Level.IsMax ? "tips文字key20" : energy > 0 ? null : "bloc_no_energy";
        Ui.UpgradeBtn.RestsFor(reason);
        Ui.FastUpgradeBtn.RestsFor(reason);
        Ui.UpgradeDot.ActiveValue = reason == null;
        Ui.FastUpgradeBtn.Key = energy < Level.CurrentLevelRequire ? "阵营争锋养成注入按钮2" : "阵营争锋养成注入按钮3";
        Ui.CostIcon.Show(CurrencyHelper.GetCurrencyIconName(CURRENCY_TYPE_BLOCWAR_EXP_COIN));
        Ui.CostCount.Text = $"{energy}";
    }

    private void Donate(long energy)
    {
        // Also catches the fast button when nothing is held or nothing is lacking, since its
        // amount then falls below 1.
        if (energy < 1 || energy > BlocWarProxy.EnergyHeld || Level.IsMax)
        {
            return;
        }

        // Kept in a local because the player may select another attribute before the reply
        // arrives; the report and the bumped icon must belong to the one that was paid for.
        var type = _selected;
        War.RequestAddExpData(energy, type, isAdded =>
        {
            if (isAdded)
            {
                // Coins are taken off only once the donation is confirmed; a refused one leaves
                // them alone and just redraws.
                CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_BLOCWAR_EXP_COIN, energy, CurrencyObtainPass.阵营活动);
                BIEventHelper.SendBlocWarDonation((int)type, BlocWarProxy.ExpOf(War.GetGroupInfo(), type), energy);
                Ui.Attributes[(int)type - 1].Icon.Bump(1.4f);
            }

            RefreshLocalizationFunction();
        });
    }
}
