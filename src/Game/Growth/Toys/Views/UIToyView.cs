/*
 * Runs the toy box for one role: it lists the toys, shows the selected one and passes taps to
 * ToySystem. The view keeps the role, the selected instance id and the sort order, and looks the
 * toy up again at each redraw. OnOpenFunction sets role and selection before anything else uses
 * them. Most actions go through Change, which acts first and redraws after, so the screen shows
 * the new state; level-ups are bought before ShowLevelUp reports the result.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The toy box: choose a toy for one hero, and wind it up.</summary>
public sealed class UIToyView : UIBaseView<UIToyComponents>
{
    private static readonly (string Key, Action<List<RTSToyItemData>> Sort)[] Orders =
    [
        ("玩具系统界面文字key07", ToySystem.SortByLevel),
        ("玩具系统界面文字key08", ToySystem.SortByQuality),
        ("玩具系统界面文字key09", ToySystem.SortById),
    ];

    private int _roleId;
    private int _toyInstanceId;
    private int _sortIndex;

    private static ToyProxy Store => ToyProxy.GetInstance();

    private static ToySystem Toys => SystemsManager.GetInstance().toySystem;

    /// <summary>Fills the box, for looking at the toy screens.</summary>
    public static void AddSamples()
    {
        // Fourteen toys walk through the kinds in table order, with qualities 4, 3, 2, 1 and then
        // 4 again.
        for (var index = 0; index < 14; index++)
        {
            Store.AddToy(Rows<ToyTemplate>.All[index % Rows<ToyTemplate>.All.Count].ID, quality: 4 - index % 4);
        }
    }

    public override UIModel? CreateSample()
    {
        AddSamples();
        Toys.EquipToy(1, Player.GetInstance().CurrentRoleID);
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_TOY_WINDING, 250, CurrencyObtainPass.Default);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Summon.Clicked.Add(() => UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, SPECIAL_PROP_TYPE_TOY));
        Ui.Merge.Clicked.Add(() => UIManager.GetInstance().Open<UIToyMergeView>());
        Ui.LvUp.Clicked.Add(() => ShowLevelUp(Toys.ToyLvUp(_toyInstanceId), ToyOperation.LevelUp));
        Ui.LvUpMax.Clicked.Add(() => ShowLevelUp(Toys.ToyLvUpMax(_toyInstanceId), ToyOperation.LevelUpMax));
        Ui.Equip.Clicked.Add(AskToEquip);
        Ui.Unequip.Clicked.Add(() => Change(() => Toys.UnequipToy(_toyInstanceId, _roleId)));
        // The index wraps round: 0, 1, 2 and back to 0. It is not reset on opening, so the order
        // last chosen stays.
        Ui.Sort.Clicked.Add(() => Change(() => _sortIndex = (_sortIndex + 1) % Orders.Length));
    }

    protected override void OnOpenFunction()
    {
        // Opened without a model, the view keeps the role it had; if there is none yet, the next
        // line takes the hero in front.
        _roleId = Args is UIToyModel model ? model.roleId : _roleId;
        _roleId = _roleId > 0 ? _roleId : Player.GetInstance().CurrentRoleID;
        // Starts with the toy that the role carries; -1 means that nothing is selected.
        _toyInstanceId = Store.EquipToyInstanceId(_roleId);
        // Another view can change the toys while this one is open: the merge view may delete the
        // selected toy. Redrawing when a view closes picks that up.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => RefreshLocalizationFunction());
        ToySystem.SendToBI_Operate(ToyOperation.Open);
        ToySystem.SendToBI_ToyHave();
        Pause();
    }

    protected override void RefreshLocalizationFunction()
    {
        // Null when nothing is selected or the selected toy has been merged away; the panel for no
        // choice is shown then.
        var selected = Store.GetToy(_toyInstanceId);
        (Ui.Chosen.Active, Ui.None.Active) = (selected != null, selected == null);
        Ui.Shelf.Active = Store.ToyCount > 0;
        Ui.NoneText.Key = Store.ToyCount == 0 ? "toy_box_empty" : "玩具系统界面文字key24";
        Ui.NotInFront.Active = _roleId != Player.GetInstance().CurrentRoleID;
        Ui.Capacity.Text = $"{Store.ToyCount}/{ToySystem.BagCapacity}";
        Ui.Sort.Key = Orders[_sortIndex].Key;
        Ui.RoleIcon.Show(TableDatas.GetLeadSmallIconName(_roleId));
        // The sort works on a list of its own, so the store's collection is not reordered.
        List<RTSToyItemData> toys = [.. Store.Toys];
        Orders[_sortIndex].Sort(toys);
        Ui.Toys.Show(toys, (cell, toy) =>
        {
            cell.Root.Name = $"Toy{toy.InstanceId}";
            cell.Root.Show(ToySystem.LookOf(toy));
            cell.Root.IsChosen = toy == selected;
            cell.Root.Clicked.Set(() => Change(() => _toyInstanceId = toy.InstanceId));
        });
        if (selected != null)
        {
            ShowToy(selected, Rows<ToyQuality>.Get(selected.Quality));
        }
    }

    private void ShowToy(RTSToyItemData toy, ToyQuality quality)
    {
        Ui.Detail.Refresh(toy);
        (Ui.Equip.Active, Ui.Unequip.Active) = (toy.RoleId != _roleId, toy.RoleId == _roleId);
        // At the limit there is no next level to price. The taps then get LvLimit or LvLimitMax
        // from ToySystem, which ShowLevelUp turns into a hint.
        if (toy.Lv < quality.LevelUp_Limit)
        {
            Ui.LvUp.Show(CURRENCY_TYPE_TOY_WINDING, quality.CostOf(toy.Lv));
            Ui.LvUpMax.Show(CURRENCY_TYPE_TOY_WINDING, ToySystem.PriceOfAffordableLevels(toy, quality));
            return;
        }

        // They still answer a tap, and say how the toy can go on.
        foreach (var button in new[] { Ui.LvUp, Ui.LvUpMax })
        {
            button.ShowText("");
            button.Sprite = Art.Get("ui-btn-disabled");
        }
    }

    private void Change(Action change)
    {
        change();
        RefreshLocalizationFunction();
    }

    private void AskToEquip()
    {
        // The equip button is hidden while this role carries the toy, so a carrier found here is
        // another hero, who would lose it. Hence the question.
        if (Store.GetToy(_toyInstanceId) is { RoleId: > 0 })
        {
            UIInfoConfirmView.Ask("玩具系统界面文字key13", "玩具系统界面文字key29", Equip);
            return;
        }

        Equip();
    }

    private void Equip()
    {
        Change(() => Toys.EquipToy(_toyInstanceId, _roleId));
        ToySystem.SendToBI_Operate(ToyOperation.Equip);
        // Sent after the change, so that the list of carried toys already holds the new carrier.
        ToySystem.SendToBI_ToyLead();
    }

    private void ShowLevelUp(LvUpResultCode result, ToyOperation operation)
    {
        // Counted before the result is looked at, so refused taps are reported as well.
        ToySystem.SendToBI_Operate(operation);
        var refusal = result switch
        {
            LvUpResultCode.LvLimit => "tips文字key09",
            LvUpResultCode.LvLimitMax => "tips文字key10",
            LvUpResultCode.NotEnough => "tips文字key11",
            _ => null,
        };
        if (refusal != null)
        {
            UICommonTools.ShowTips(refusal);
            return;
        }

        UIManager.GetInstance().PlayOneShot("upgrade");
        Change(Ui.Detail.Celebrate);
    }
}
