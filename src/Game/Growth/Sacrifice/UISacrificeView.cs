/*
 * Lets the player pay coins at a row of altars and gathers the resulting gems on a tray until they
 * are taken. Opening the view makes a new tray; Offer runs one of its actions, reveals the gems
 * that it added while the mask is active, and leaves EndOffer to a timer, which refreshes the view
 * and reports a shortage. RefreshLocalizationFunction redraws the view from the tray and the
 * proxies and also lifts the mask, so it must not run in the middle of a reveal.
 */
using static Game.Config.GameConstants;
using static Game.Growth.SacrificeTray;

namespace Game.Growth;

/// <summary>The stair of altars, and the tray on which their gems appear one by one.</summary>
public sealed class UISacrificeView : UIBaseView<UISacrificeComponents>
{
    private const float RevealSeconds = 0.028f;
    private const float StepHeight = 70;
    private const int HelpParagraphs = 3;

    /// <summary>
    /// Null until OnOpenFunction makes it; the refresh and the click handlers all read it.
    /// </summary>
    private SacrificeTray _tray = null!;

    public override UIModel? CreateSample()
    {
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_SILVER_STAR, 900, CurrencyObtainPass.Default);
        SacrificeProxy.GetInstance().SetInteractable(2, true);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Search.Clicked.Add(() => Offer(_tray.OfferAll));
        Ui.Get.Clicked.Add(OnClickGet);
        Ui.Help.Clicked.Add(ShowHelp);
    }

    protected override void OnOpenFunction()
    {
        _tray = new SacrificeTray();
        // The cells must exist before EmptyTray, which goes through them and then refreshes.
        Ui.Cells.Count = _tray.maxCount;
        EmptyTray();
        UIManager.GetInstance().OnViewClose.Add(OpenScope, OnViewClosed);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Mask.Active = false;
        Ui.TrayCount.Format("储存描述文字", _tray.Gems.Count, _tray.maxCount);
        Ui.Get.RestsFor(_tray.Gems.Count > 0 ? null : "rest_nothing_yet");
        Ui.Altars.Show([.. Altars.Index()], (altar, entry) => ShowAltar(altar, entry.Index, entry.Item));
    }

    private static void ShowHelp()
    {
        var paragraphs = Enumerable.Range(1, HelpParagraphs).Select(number => Localization.Format($"祭祀帮助弹窗描述文字{number}"));
        UIInfoTextScrollView.Show("祭祀帮助弹窗标题文字", string.Join("\n\n", paragraphs));
    }

    // Stars may have come in meanwhile, from the altars or the shop.
    private void OnViewClosed(string view)
    {
        // An active mask means that gems are still appearing. A refresh would lift it too early,
        // and EndOffer refreshes anyway.
        if (!Ui.Mask.Active)
        {
            RefreshLocalizationFunction();
        }
    }

    private void ShowAltar(UISacrificeComponents.Altar altar, int index, ActionConfig config)
    {
        var isOpen = SacrificeProxy.GetInstance().GetInteractable(index);
        altar.Root.Name = $"Altar{index}";
        // Indexes count from 0, so each altar stands one step above the last: index 2 adds 140 to
        // the least height.
        altar.Pillar.Height = altar.Pillar.MinHeight + (index * StepHeight);
        altar.Keeper.Figure = config.Keeper;
        altar.Keeper.Color = isOpen ? Color.White : Theme.ColorOf("dormant");
        altar.Glow.Active = isOpen;
        altar.Offer.RestsFor(isOpen ? null : "sacrifice_asleep");
        altar.Asleep.Active = !isOpen;
        UIHelper.SetCoinIcon(altar.FeeIcon, config.coinType);
        altar.Fee.Text = UIHelper.FormatCount(config.coinCount);
        altar.Fee.Color = UIHelper.PriceColor(CoinProxy.GetInstance().CanAfford(config.coinType, config.coinCount));
        // This method runs for each altar at every refresh, so the handler is set anew and not
        // added.
        altar.Offer.Clicked.Set(() =>
        {
            altar.Sparkle.Play();
            altar.Keeper.Bump();
            Offer(() => _tray.Offer(index));
        });
        // A closed altar whose cost is 0 shows no button, so it cannot be opened from here.
        altar.Unlock.Active = !isOpen && config.unlockCost > 0;
        altar.Unlock.Show(CURRENCY_TYPE_DIAMOND, (long)config.unlockCost);
        altar.Unlock.Clicked.Set(() =>
        {
            if (!Unlock(index))
            {
                UICommonTools.ShowTips("祭祀钻石不足系统飘字");
                return;
            }

            altar.Sparkle.Play();
            RefreshLocalizationFunction();
        });
    }

    private void Offer(Func<ActionResult> action)
    {
        // Taken before the action runs, so that the loop reveals only the gems that it adds.
        var first = _tray.Gems.Count;
        var result = action();
        Ui.Mask.Active = true;
        for (var index = first; index < _tray.Gems.Count; index++)
        {
            var card = Ui.Cells[index].Gem;
            card.Show(DropContentItemType.Item, _tray.Gems[index]);
            card.Active = true;
            // With 4 gems before and 7 after, cards 4, 5 and 6 start at 0, 0.028 and 0.056
            // seconds, and the timer below ends at 0.084. Only the last card has the sound.
            card.Reveal((index - first) * RevealSeconds, withSound: index == _tray.Gems.Count - 1);
        }

        Tween.Timer((_tray.Gems.Count - first) * RevealSeconds, () => EndOffer(result)).Unscaled().OwnedBy(OpenScope);
    }

    private void EndOffer(ActionResult result)
    {
        // Comes first because it lifts the mask, whatever the result was.
        RefreshLocalizationFunction();
        if (result == ActionResult.NOT_ENOUGH_COIN)
        {
            UILackView.Show(CURRENCY_TYPE_SILVER_STAR);
        }
        else if (result == ActionResult.NOT_ENOOUGH_PLACE)
        {
            UICommonTools.ShowTips("祭祀已达储存上限系统飘字");
        }
    }

    private void OnClickGet()
    {
        var bag = Ui.Bag.GetOrAdd<IconFlying>();
        // The flights need the tray's count and the cells' icons, so the tray is emptied only
        // afterwards.
        foreach (var cell in Ui.Cells.Take(_tray.Gems.Count))
        {
            bag.StartFly(cell.Gem.Position, 1, cell.Gem.Look.Icon, flyingOnUI: true);
        }

        EmptyTray();
    }

    private void EmptyTray()
    {
        _tray.Clear();
        foreach (var cell in Ui.Cells)
        {
            cell.Gem.Active = false;
        }

        RefreshLocalizationFunction();
    }
}
