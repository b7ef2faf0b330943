/*
 * Shows one altar's card and sells its next level, at a tap or repeatedly while the button is
 * held. Each level paid for redraws the window, so the next repeat works with the new level and
 * price. The role button closes this window and passes the same altar to the hero selection.
 */
namespace Game.Modes.Stronghold;

/// <summary>One altar: raise it, or change its hero.</summary>
public sealed class UIStrongholdInfoView : UIBaseView<UIStrongholdInfoComponents, UIStrongholdModel>
{
    private const float SecondsPerHeldLevel = 0.05f;

    public override UIModel CreateSample() => UIStrongholdModel.Sample();

    protected override void OnLoadedFunction()
    {
        Ui.LevelUp.Clicked.Add(OnLevelUp);
        LongPressListener.Repeat(Ui.LevelUp, OnLevelUp, SecondsPerHeldLevel, loopsSound: true);
        Ui.Role.Clicked.Add(() =>
        {
            // Built before CloseSelf, so the altar is not read from a window already closed.
            var model = new UIStrongholdModel(Model.entity);
            CloseSelf();
            UIManager.GetInstance().Open<UIStrongholdSelectView>(model);
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        var altar = Model.entity;
        Ui.Card.SetEntity(altar);
        Ui.Empty.Active = !altar.HaveTroop();
        Ui.Element.Active = altar.HaveTroop();
        // When no row is found, icon and name keep their former content, which an empty altar
        // hides through Ui.Element above.
        if (Rows<ElementRow>.Find(altar.troop.element) is { } element)
        {
            Ui.ElementIcon.Show(element.Res);
            Ui.ElementName.Key = element.Key;
        }

        Ui.LevelUp.Active = altar.level < StrongholdEntity.MaxLevel;
        Ui.LevelUp.Show(altar.Row.LvUpCurrencyID, altar.GetLevelUpPrice());
    }

    private void OnLevelUp()
    {
        var altar = Model.entity;
        // The level is tested before TrySpend, so nothing is paid at the maximum. A held button
        // that can't pay changes nothing.
        if (altar.level < StrongholdEntity.MaxLevel
            && CoinProxy.GetInstance().TrySpend(altar.Row.LvUpCurrencyID, altar.GetLevelUpPrice(), CurrencyObtainPass.部落))
        {
            altar.SetLevel(altar.level + 1);
            RefreshLocalizationFunction();
        }
    }
}
