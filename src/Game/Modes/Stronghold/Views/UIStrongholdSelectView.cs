namespace Game.Modes.Stronghold;

/// <summary>Posts a hero on an altar, or recalls one. Those who serve somewhere are marked.</summary>
public sealed class UIStrongholdSelectView : UIBaseView<UIStrongholdSelectComponents, UIStrongholdModel>
{
    private int _selected;

    private static StrongholdProxy Store => StrongholdProxy.GetInstance();

    public override UIModel CreateSample() => UIStrongholdModel.Sample();

    protected override void OnLoadedFunction()
    {
        Ui.Cards.CardTapped.Add(card =>
        {
            _selected = card.RoleID;
            RefreshLocalizationFunction();
        });
        Ui.Recall.Clicked.Add(() =>
        {
            Store.EquipOrRecall(Model.entity, _selected);
            RefreshLocalizationFunction();
        });
    }

    protected override void OnOpenFunction() => _selected = Model.entity.Record.Troop;

    protected override void RefreshLocalizationFunction()
    {
        var roles = RoleRoster.ByGrowth().OrderByDescending(role => role.IsOwned)
            .ThenByDescending(role => Model.entity.Row.Suits(role.RoleID));
        Ui.Card.SetEntity(Model.entity);
        Ui.Cards.Show([.. roles], card =>
        {
            card.IsChosen = card.State.RoleID == _selected;
            card.IsFighting = Store.GetTroopEntity(card.State.RoleID) != null;
        });
        var serves = Store.GetTroopEntity(_selected) != null;
        Ui.Recall.Key = serves ? "祭祀派遣按钮文字2" : "祭祀派遣按钮文字1";
        Ui.Recall.Show(serves ? "ui-btn-danger" : "ui-btn-primary");
        Ui.Recall.Interactable = RoleProxy.GetInstance().IsOwnThisRole(_selected);
    }
}
