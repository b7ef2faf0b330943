namespace Game.Modes.Stronghold;

/// <summary>One altar: raise it, or change its hero.</summary>
public sealed class UIStrongholdInfoView : UIBaseView<UIStrongholdInfoComponents, UIStrongholdModel>
{
    public override UIModel CreateSample() => UIStrongholdModel.Sample();

    protected override void OnLoadedFunction()
    {
        Ui.LevelUp.Clicked.Add(OnLevelUp);
        LongPressListener.Repeat(Ui.LevelUp, OnLevelUp);
        Ui.Role.Clicked.Add(() =>
        {
            var model = new UIStrongholdModel(Model.entity);
            CloseSelf();
            UIManager.GetInstance().Open<UIStrongholdSelectView>(model);
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        var altar = Model.entity;
        Ui.Card.SetEntity(altar);
        Ui.Story.Key = altar.Row.AltarKey;
        Ui.LevelUp.Active = altar.Record.Level < StrongholdEntity.MaxLevel;
        Ui.LevelUp.Show(altar.Row.LvUpCurrencyID, altar.LevelUpPrice);
    }

    private void OnLevelUp()
    {
        if (Model.entity.TryLevelUp())
        {
            UIManager.GetInstance().PlayOneShot("upgrade");
            RefreshLocalizationFunction();
            Ui.Card.Bump(1.03f);
        }
    }
}
