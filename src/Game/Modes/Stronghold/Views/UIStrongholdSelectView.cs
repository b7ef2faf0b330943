/*
 * Lets the player choose a hero from a sorted list and post or recall it with one button. The
 * choice lives in _selected, starts with the altar's present hero, and each change redraws the
 * window. A hero serving anywhere is recalled and the window stays open; any other is posted on
 * this altar and the window closes.
 */
namespace Game.Modes.Stronghold;

/// <summary>Posts a hero on an altar, or recalls one from wherever it serves.</summary>
public sealed class UIStrongholdSelectView : UIBaseView<UIStrongholdSelectComponents, UIStrongholdModel>
{
    private List<RoleCardState> _roles = [];
    private int _selected;

    private static StrongholdRuntime Runtime => StrongholdProxy.GetInstance().runtime;

    public override UIModel CreateSample() => UIStrongholdModel.Sample();

    protected override void OnLoadedFunction() => Ui.Recall.Clicked.Add(EquipOrRecallTroop);

    protected override void OnOpenFunction()
    {
        _selected = Model.entity.troopId;
        // Tuples compare part by part, so owned heroes come first, then those of the altar's
        // element, then higher levels; ties keep the order of ByGrowth. Sorted once per opening,
        // so cards stay put while the player chooses.
        _roles =
        [
            .. RoleRoster.ByGrowth()
                .OrderByDescending(role => (role.IsOwned, UIStrongholdTroopItem.SameCollection(role.RoleID, Model.entity.Row), role.Level)),
        ];
        Ui.List.Offset = Vector2.Zero;
    }

    protected override void RefreshLocalizationFunction()
    {
        var isTroop = Runtime.IsTroop(_selected);
        Ui.Card.SetEntity(Model.entity);
        Ui.Troops.Show(_roles, (troop, role) =>
        {
            troop.Root.Refresh(role, Model.entity.Row, role.RoleID == _selected, Runtime.IsTroop(role.RoleID));
            troop.Root.button.Clicked.Set(() => Select(role.RoleID));
        });
        Ui.Recall.Key = isTroop ? "祭祀派遣按钮文字2" : "祭祀派遣按钮文字1";
        Ui.Recall.Wear(isTroop ? "danger" : "primary");
        // Id 0 is tested first, as nobody is chosen then; null, for an owned hero, gives no reason
        // to rest.
        Ui.Recall.RestsFor(_selected == 0 ? "rest_choose" : RoleProxy.GetInstance().IsOwnThisRole(_selected) ? null : "prop_not_owned");
    }

    private void Select(int roleID)
    {
        _selected = roleID;
        RefreshLocalizationFunction();
    }

    private void EquipOrRecallTroop()
    {
        if (Runtime.GetTroopEntity(_selected) is { } served)
        {
            // The altar served may be another one than the model's.
            served.SetTroop(0);
            RefreshLocalizationFunction();
            return;
        }

        // The same button would call the hero back.
        Model.entity.SetTroop(_selected);
        CloseSelf();
    }
}
