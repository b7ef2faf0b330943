/*
 * Shows a notice with the model's own amount as the first card and any extra rewards after it, and
 * makes sure that the amount is paid. Opening remembers the model as owed, and closing pays it
 * before the cards fly off. A caller that has already paid changes nothing, since Pay works once
 * per model.
 */
namespace Game.Rewards;

public sealed class UIInfoRewardView : MessageDialogView<UIInfoRewardComponents, UIInfoRewardModel>
{
    /// <summary>
    /// Stays set after closing; the next opening may settle it again without effect, as it is
    /// already paid.
    /// </summary>
    private UIInfoRewardModel? _owed;

    private IReadOnlyList<DropResultItem> Extras => Model.DropResults?.Items ?? [];

    public override UIModel CreateSample() => new UIInfoRewardModel
    {
        TitleKey = "恭喜",
        ContentKey = "tips文字key05",
        BtnKey = "按钮领取",
        TokenId = GameConstants.CURRENCY_TYPE_GOLD,
        TokenCount = 12400,
        DropResults = SampleRewards.Create(),
    };

    protected override void OnOpenFunction()
    {
        // A notice that takes the place of an open one must not cost the player the first one's amount.
        if (_owed != Model)
        {
            _owed?.OnDropped();
        }

        _owed = Model;
        var token = new DropResultItem(DropContentItemType.Currency, Model.TokenId, Model.TokenCount);
        Dialog.Rewards.Show([token, .. Extras]);
        Dialog.Rewards.Active = true;
        foreach (var (index, card) in Dialog.Rewards.Cards.Index())
        {
            card.Root.Reveal(0.15f + (index * 0.1f));
        }
    }

    protected override void RefreshLocalizationFunction() => ShowMessage(Model.TitleKey, Model.ContentKey, Model.BtnKey);

    protected override void OnCloseFunction()
    {
        Model.Pay();
        if (Model.TokenCount.GreaterThanZero)
        {
            Dialog.Rewards.Cards[0].Root.Fly(-1);
        }

        // Card 0 belongs to the amount, so the first extra pairs with card 1.
        foreach (var (extra, card) in Extras.Zip(Dialog.Rewards.Cards.Skip(1)))
        {
            MSG_FLYING_COIN.Post(extra.ID, extra.Count32, card.Root.Position, true);
        }
    }
}
