/*
 * Lets the player gather three toys in _chosen and hands them to ToySystem.MergeToy. A tap on a
 * free toy opens the tips view, whose action puts it into the first empty place; a tap on a chosen
 * toy takes it out again. Each change redraws slots, candidates and preview from _chosen. Place 0
 * sets the quality that the others must match, and it is the toy that the preview shows one
 * quality higher.
 */
namespace Game.Growth;

/// <summary>Picks three toys of one quality and merges them. The first is the one that stays.</summary>
public sealed class UIToyMergeView : UIBaseView<UIToyMergeComponents>
{
    // An emptied place is filled again by the next choice; without the first toy all are empty.
    private readonly RTSToyItemData?[] _chosen = new RTSToyItemData?[3];

    private bool IsComplete => Array.TrueForAll(_chosen, static toy => toy != null);

    public override UIModel? CreateSample()
    {
        UIToyView.AddSamples();
        return null;
    }

    protected override void OnLoadedFunction() => Ui.Merge.Clicked.Add(Merge);

    protected override void OnOpenFunction()
    {
        Array.Clear(_chosen);
        ToySystem.SendToBI_Operate(ToyOperation.OpenMerge);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Slots.Show(_chosen, (slot, toy) =>
        {
            slot.Card.Active = toy != null;
            if (toy != null)
            {
                ShowCell(slot.Card, toy);
            }
        });
        // Toys of the highest quality cannot be merged, so they are left out; this also means that
        // the preview's quality never passes the last one.
        List<RTSToyItemData> candidates = [.. ToyProxy.GetInstance().Toys.Where(toy => toy.Quality < ToyQuality.Highest)];
        ToySystem.SortByQuality(candidates);
        Ui.Toys.Show(candidates, (cell, toy) =>
        {
            cell.Root.Name = $"Toy{toy.InstanceId}";
            ShowCell(cell.Root, toy);
        });
        Ui.Merge.RestsFor(IsComplete ? null : "toy_merge_incomplete", _chosen.Length);
        Ui.Hint.Active = _chosen[0] == null;
        Ui.Result.Active = Ui.Preview.Active = !Ui.Hint.Active;
        if (_chosen[0] is { } kept)
        {
            ShowPreview(kept, kept.Quality + 1);
        }
    }

    private void ShowPreview(RTSToyItemData kept, int quality)
    {
        Ui.Result.Show(RewardLook.OfToy(kept.Id, quality));
        Ui.ResultName.Text = UIToyDetailView.ColouredName(kept.Id, quality);
        Ui.Quality.Show(quality);
        var template = ToyTableDatas.GetToyTemplate(kept.Id);
        if (SkillConfig.GetSkillData(template?.SkillId ?? 0) is { } skill)
        {
            Ui.SkillIcon.Show(TableDatas.GetLeadSmallIconName(template!.Lead));
            Ui.SkillName.Key = skill.nameKey;
            (Ui.SkillBefore.Text, Ui.SkillAfter.Text) = (skill.GetDescription(kept.Quality), skill.GetDescription(quality));
        }

        Ui.Limit.Format("玩具系统界面文字key15", LimitOf(kept.Quality), LimitOf(quality));
        // A merge to quality 4 or 6 wakes a quirk; one to 2, 3, 5 or 7 does not.
        Ui.NewQuirk.Active = ToySystem.QualityLimit.Contains(quality);
    }

    private static string LimitOf(int quality) => ToySystem.LevelText(Rows<ToyQuality>.Get(quality).LevelUp_Limit);

    private void ShowCell(ItemCard card, RTSToyItemData toy)
    {
        // Without a first toy everything fits; after that a toy needs a free place and the same
        // quality. Chosen toys stay tappable below, or they could not be taken out.
        var fits = _chosen[0] is not { } kept || (!IsComplete && toy.Quality == kept.Quality);
        card.Show(ToySystem.LookOf(toy));
        card.IsChosen = _chosen.Contains(toy);
        card.RestsFor(fits || card.IsChosen ? null : "toy_merge_incomplete", _chosen.Length);
        card.Alpha = card.Interactable ? 1 : 0.35f;
        card.Clicked.Set(() => Toggle(toy));
    }

    private void Toggle(RTSToyItemData toy)
    {
        if (!_chosen.Contains(toy))
        {
            UIManager.GetInstance().Open<UICommonToyTipsView>(new UICommonToyTipsModel(toy, () =>
            {
                // Relies on an empty place being left, which holds because a toy that is not
                // chosen can be tapped only while it fits.
                _chosen[Array.IndexOf(_chosen, null)] = toy;
                RefreshLocalizationFunction();
            }));
            return;
        }

        var place = Array.IndexOf(_chosen, toy);
        // Taking out the first toy clears all three places, since the others were picked to match
        // it; another place is cleared alone.
        Array.Clear(_chosen, place, place == 0 ? _chosen.Length : 1);
        RefreshLocalizationFunction();
    }

    private void Merge()
    {
        // The button rests until all three places are filled, which is what makes the
        // null-forgiving marks hold.
        var merge = SystemsManager.GetInstance().toySystem.MergeToy(
            _chosen[0]!.InstanceId, _chosen[1]!.InstanceId, _chosen[2]!.InstanceId);
        if (merge is { newToy: { } toy })
        {
            UIShowcaseView.Show(
                ToySystem.LookOf(toy),
                "玩具系统界面文字key19",
                UIToyDetailView.ColouredName(toy.Id, toy.Quality),
                onClose: () => ShowReturn(merge.cost),
                hintKey: "活动界面key09");
        }

        // Two of these toys are gone from the store after a merge and the kept one has a new
        // quality, so the old choice cannot stand.
        Array.Clear(_chosen);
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
