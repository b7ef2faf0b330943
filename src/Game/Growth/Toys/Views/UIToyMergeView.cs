namespace Game.Growth;

/// <summary>Picks three toys of one quality and merges them. The first is the one that stays.</summary>
public sealed class UIToyMergeView : UIBaseView<UIToyMergeComponents>
{
    private const int ToysInAMerge = 3;

    private readonly List<RTSToyItemData> _chosen = [];

    public override UIModel? CreateSample()
    {
        UIToyView.AddSamples();
        return null;
    }

    protected override void OnLoadedFunction() => Ui.Merge.Clicked.Add(Merge);

    protected override void OnOpenFunction()
    {
        _chosen.Clear();
        ToySystem.SendToBI_Operate(ToyOperation.OpenMerge);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Slots.Show([.. Enumerable.Range(0, ToysInAMerge).Select(_chosen.ElementAtOrDefault)], (slot, toy) =>
        {
            slot.Card.Active = toy != null;
            if (toy != null)
            {
                ShowCell(slot.Card, toy);
            }
        });
        List<RTSToyItemData> candidates = [.. ToyProxy.GetInstance().Toys.Where(toy => toy.Quality < ToyQuality.Highest)];
        ToySystem.SortByQuality(candidates);
        Ui.Toys.Show(candidates, (cell, toy) =>
        {
            cell.Root.Name = $"Toy{toy.InstanceId}";
            ShowCell(cell.Root, toy);
        });
        Ui.Merge.Interactable = _chosen.Count == ToysInAMerge;
        (Ui.Result.Active, Ui.Preview.Active, Ui.Hint.Active) = (_chosen.Count > 0, _chosen.Count > 0, _chosen.Count == 0);
        if (_chosen is [var kept, ..])
        {
            ShowPreview(kept, kept.Quality + 1);
        }
    }

    private static string ColouredName(int toyId, int quality) =>
        PropTableDatas.GetInstance().GetQualityTableData(quality)!.Colour(RewardLook.OfToy(toyId, quality).Name);

    private void ShowPreview(RTSToyItemData kept, int quality)
    {
        Ui.Result.Show(RewardLook.OfToy(kept.Id, quality));
        Ui.ResultName.Text = ColouredName(kept.Id, quality);
        Ui.Quality.Show(quality);
        if (SkillConfig.GetSkillData(ToyTableDatas.GetToyTemplate(kept.Id)?.SkillId ?? 0) is { } skill)
        {
            Ui.SkillIcon.Show(skill.icon);
            Ui.SkillName.Key = skill.nameKey;
            (Ui.SkillBefore.Text, Ui.SkillAfter.Text) = (skill.GetDescription(kept.Quality), skill.GetDescription(quality));
        }

        Ui.Limit.Format("玩具系统界面文字key15", Rows<ToyQuality>.Get(kept.Quality).LevelUp_Limit, Rows<ToyQuality>.Get(quality).LevelUp_Limit);
        Ui.NewQuirk.Active = ToySystem.QualityLimit.Contains(quality);
    }

    private void ShowCell(ItemCard card, RTSToyItemData toy)
    {
        var fits = _chosen.Count == 0 || (_chosen.Count < ToysInAMerge && toy.Quality == _chosen[0].Quality);
        card.Show(ToySystem.LookOf(toy));
        card.IsChosen = _chosen.Contains(toy);
        card.Interactable = fits || card.IsChosen;
        card.Alpha = card.Interactable ? 1 : 0.35f;
        card.Clicked.Set(() => Toggle(toy));
    }

    private void Toggle(RTSToyItemData toy)
    {
        if (!_chosen.Contains(toy))
        {
            UIManager.GetInstance().Open<UICommonToyTipsView>(new UICommonToyTipsModel(toy, () =>
            {
                _chosen.Add(toy);
                RefreshLocalizationFunction();
            }));
            return;
        }

        var isKept = _chosen[0] == toy;
        _chosen.RemoveAll(other => isKept || other == toy);
        RefreshLocalizationFunction();
    }

    private void Merge()
    {
        var merge = SystemsManager.GetInstance().toySystem.MergeToy(
            _chosen[0].InstanceId, _chosen[1].InstanceId, _chosen[2].InstanceId);
        if (merge is { newToy: { } toy })
        {
            UIShowcaseView.Show(
                ToySystem.LookOf(toy), "玩具系统界面文字key19", ColouredName(toy.Id, toy.Quality), onClose: () => ShowReturn(merge.cost));
        }

        _chosen.Clear();
        RefreshLocalizationFunction();
    }

    private static void ShowReturn(int cost)
    {
        if (cost > 0)
        {
            var keys = RewardLook.Of(new DropResultItem(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_TOY_WINDING, cost));
            UIShowcaseView.Show(keys, "玩具系统界面文字key20", $"x{cost}");
        }
    }
}
