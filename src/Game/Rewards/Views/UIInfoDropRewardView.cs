namespace Game.Rewards;

/// <summary>
/// Celebrates rewards that have been granted. A tap closes it once all are there to see. What it still showed when others came, such as
/// the contents of a bag among them, comes after them.
/// </summary>
public sealed class UIInfoDropRewardView : UIBaseView<UIInfoDropRewardComponents, UIInfoDropRewardModel>
{
    private const float GuardSeconds = 0.3f;
    private const float SecondsApart = 0.1f;
    private const int MostNames = 3;

    private double _couldCloseTime;
    private UIInfoDropRewardModel? _shown;
    private UIInfoDropRewardModel? _waiting;

    public override UIModel CreateSample() => new UIInfoDropRewardModel(SampleRewards.Create()) { IsPlayAnimation = true };

    public override void Dismiss()
    {
        if (Time.RealTime <= _couldCloseTime)
        {
            return;
        }

        var next = _waiting;
        _waiting = null;
        CloseSelf();
        if (next != null)
        {
            UIManager.GetInstance().Open<UIInfoDropRewardView>(next);
        }
    }

    protected override void OnLoadedFunction() => Ui.Showcase.Clicked.Add(Dismiss);

    protected override void OnOpenFunction()
    {
        KeepForLater(_shown);
        _shown = Model;
        if (Model.IsOverrideSorting)
        {
            SetPanelLayer(UIPanelLayer.TopTip);
        }

        var items = RewardLook.Unpack(Model.Contents.Items);
        var secondsApart = Model.IsPlayAnimation ? SecondsApart : 0;
        _couldCloseTime = Time.RealTime + (items.Count * secondsApart) + GuardSeconds;
        Ui.Showcase.Play(items.ConvertAll(item => LookOf(item, items)), secondsApart);
    }

    protected override void RefreshLocalizationFunction()
    {
        var names = string.Join(", ", Model.Names.Take(MostNames).Select(NickName.Literal));
        string[] lines = [Localization.Format(Model.InfoKey), names.Length > 0 ? Localization.Format("阵营战赠送提示key1", names) : ""];
        UIHelper.SetText(Ui.Showcase.Note, string.Join("<br>", lines.Where(line => line.Length > 0)));
    }

    protected override void OnCloseFunction()
    {
        Ui.Showcase.Finish();

        // The model is that of the next opening already, when one has cut the closing short.
        var (seen, unseen) = (_shown, _waiting);
        (_shown, _waiting) = (null, null);
        seen?.OnCloseCB?.Invoke();
        unseen?.OnCloseCB?.Invoke();
    }

    private static RewardLook LookOf(DropResultItem item, List<DropResultItem> all)
    {
        if (item.Type == DropContentItemType.HookCurrency)
        {
            var gold = DropOutput.IdleGoldOf(item);
            return RewardLook.Of(new DropResultItem(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_GOLD, gold));
        }

        return item.ID == GameConstants.CURRENCY_TYPE_BLOCWAR_GROUP_RECOVERYITEM_COIN
            ? RewardLook.None
            : RewardLook.Of(item) with { IsNew = IsFirstOfItsKind(item, all) };
    }

    // The grant has happened, so a new prop is one whose every copy came with it, on whichever cards.
    private static bool IsFirstOfItsKind(DropResultItem item, List<DropResultItem> all) =>
        item is { Type: DropContentItemType.Item, Count: > 0 }
        && PropProxy.GetInstance().GetPropLevel_CountItem(item.ID) == (1, all.Where(other => IsSameProp(item, other)).Sum(it => it.Count));

    private static bool IsSameProp(DropResultItem one, DropResultItem other) => other.Type == one.Type && other.ID == one.ID;

    private void KeepForLater(UIInfoDropRewardModel? replaced)
    {
        if (replaced == null || replaced == Model)
        {
            return;
        }

        if (_waiting == null)
        {
            _waiting = replaced;
            return;
        }

        _waiting.Contents = DropSystemHelper.MergeDropResult(_waiting.Contents, replaced.Contents);
        _waiting.OnCloseCB += replaced.OnCloseCB;
    }
}
