/*
 * Runs the stronghold's main screen: it opens the garden, keeps overlays and boosts current, and
 * routes taps to collecting or to other windows. Amounts are read from the shared runtime at each
 * refresh, which a timer drives every 500 ms and which also follows a collection. The sacrifices
 * are a separate view: their tab opens it, and its closing selects the altars tab again.
 */
namespace Game.Modes.Stronghold;

/// <summary>The stronghold: its altars with what they hold, the two boosts, and the way to the sacrifices.</summary>
public sealed class UIStrongholdMainView : UIBaseView<UIStrongholdMainComponents, UIStrongholdMainModel>
{
    private const long RefreshMilliseconds = 500;

    protected override UIStrongholdMainModel DefaultModel => new(UIStrongholdMainModel.AltarsTab);

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        // Called for what it does to the shared altars; its model is of another type and is
        // dropped.
        UIStrongholdModel.Sample();
        return null;
    }

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        UIManagerExtension.ExitHuntView();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Collect.Clicked.Add(() =>
        {
            Ui.Level.CollectAll();
            RefreshLocalizationFunction();
        });
        Ui.Level.onClickHud.Add(OnClickHud);
        Ui.Help.Clicked.Add(() => Views.Open<UIStrongholdElementView>());
        Ui.Tabs.Changed.Add(tab =>
        {
            if (tab == UIStrongholdMainModel.SacrificeTab)
            {
                Views.Open<UISacrificeView>();
            }
            else
            {
                Views.Close<UISacrificeView>();
            }
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Level.Open();
        Ui.Level.LookAtFull();
        // Passes through the altars tab first, so that a request for the sacrifices is a change of
        // tab whatever was selected before.
        Ui.Tabs.Select(UIStrongholdMainModel.AltarsTab);
        Ui.Tabs.Select(Model.tab);
        // The listeners and the timer hang on OpenScope because this method runs at each opening,
        // unlike the handlers added once on loading.
        MSG_STRONGHOLD_LEVELUP.Listen(OpenScope, _ => Ui.Level.RefreshHuds());
        Views.OnViewClose.Add(OpenScope, OnViewClosed);
        OpenScope.Every(RefreshMilliseconds, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Level.RefreshHuds();
        // One altar with something stored is enough to pass null, meaning no reason to rest.
        Ui.Collect.RestsFor(Runtime.GetAllEntities().Exists(altar => altar.GetCoinValue().GreaterThanZero) ? null : "rest_nothing_yet");
        Ui.Boosts.Show([StrongholdBoost.Expedite, StrongholdBoost.Capacity], (parts, boost) =>
        {
            parts.Icon.Show(boost.Icon);
            parts.Icon.Grey = boost.SecondsLeft == 0;
            parts.Title.Key = boost.TitleKey;
            parts.Left.Text = boost.SecondsLeft > 0 ? TimeHelper.FormatDuration(boost.SecondsLeft) : "";
            parts.Video.ActiveValue = boost.CanTopUp;
            parts.Open.Clicked.Set(() => Views.Open<UIStrongholdStrengthView>(new UIStrongholdStrengthModel(boost)));
        });
    }

    private void OnClickHud(StrongholdEntity altar)
    {
        // Stored coins come first, even when nobody serves the altar. Only with an empty store
        // does the tap give a tip, if a hero is posted, or lead to the selection.
        if (altar.GetCoinValue().GreaterThanZero)
        {
            Ui.Level.Collect(altar);
            RefreshLocalizationFunction();
        }
        else if (altar.HaveTroop())
        {
            UICommonTools.ShowTips("rest_nothing_yet");
        }
        else
        {
            Views.Open<UIStrongholdSelectView>(new UIStrongholdModel(altar));
        }
    }

    private void OnViewClosed(string view)
    {
        if (view == nameof(UISacrificeView))
        {
            Ui.Tabs.Select(UIStrongholdMainModel.AltarsTab);
        }
        else if (view == nameof(UIStrongholdSelectView))
        {
            // The selection can recall a hero from another altar than the one it was opened for,
            // and RefreshHuds does not touch the figures, so each altar is redrawn.
            Runtime.GetAllEntities().ForEach(Ui.Level.ShowTroop);
        }
    }
}
