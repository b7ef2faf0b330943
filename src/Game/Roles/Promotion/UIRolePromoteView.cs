/*
 * Shows the price and gains of a hero's next star and carries out the promotion. A press on the
 * button calls Roles.Promote; on success PromoteSuccess turns true, the show plays, and its end
 * closes the screen. OnCloseFunction then reports the promotion as done, so that step hangs on the
 * close and not on the animation. While PromoteSuccess is true, dismissing, repeated presses and
 * redrawing of the costs are blocked. On failure the screen stays open and ExplainLack names what
 * is missing.
 */
namespace Game.Roles;

/// <summary>What a hero's next star gives and costs. Once it is paid the show plays, and the close leads on to the result.</summary>
public sealed class UIRolePromoteView : UIBaseView<UIRolePromoteComponents, UIRolePromoteModel>
{
    public bool PromoteSuccess { get; private set; }

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private RoleSystem Roles => Model.RoleSystem;

    private int Pieces => Roles.ProxyLogic.GetRolePiece(Model.RoleID);

    public override UIModel CreateSample() => new UIRolePromoteModel(RoleSamples.GrowHeroes(), SystemsManager.GetInstance().roleSystem);

    public override void Dismiss()
    {
        // After payment a dismissal is ignored, so the show can run to its end.
        if (!PromoteSuccess)
        {
            CloseSelf();
        }
    }

    /// <summary>Offers joker pieces for those that the next star lacks.</summary>
    public void OpenConversion()
    {
        // With 50 pieces required and 38 held, 12 are missing. Without a next star, or with pieces
        // to spare, the result is 0, which the conversion takes as no wish.
        var missing = Math.Max(0, (Roles.PromotionOf(Model.RoleID)?.requiredPieceCount ?? 0) - Pieces);
        UIManager.GetInstance().Open<UIRoleConvertFragmentsView>(new UIRoleConvertFragmentsModel(Model.RoleID, missing));
    }

    protected override void OnLoadedFunction() => Ui.Promote.Clicked.Add(OnClickPromoteButton);

    protected override void OnOpenFunction()
    {
        // Resets what an earlier promotion left behind: the success flag, the visible show and the
        // close animation that was switched off.
        PromoteSuccess = Ui.Show.Active = false;
        Play_Close_Animation = true;
        // Coins and pieces can change while the screen is open, for instance through the
        // conversion pop-up, so the costs follow both messages.
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => ShowCosts());
        MSG_ROLE_ADD_PIECE.Listen(OpenScope, (_, _) => ShowCosts());
    }

    protected override void RefreshLocalizationFunction()
    {
        var stars = Roles.ProxyLogic.GetRolePormotionLevel(Model.RoleID);
        Ui.Stage.Show(Model.RoleID);
        Ui.HeroName.Text = RoleTexts.Name(Model.RoleID);
        Ui.StarsNow.SetStarNum(stars);
        Ui.StarsNext.SetStarNum(stars + 1);
        Ui.Gains.Text = string.Join("<br>", GainsOf(stars));
        Ui.Promote.Interactable = Roles.IsReadyForPromotion(Model.RoleID);
        ShowCosts();
    }

    // The star is paid for, so its bonuses must arrive even when something else closes the screen in the middle of the show.
    protected override void OnCloseFunction()
    {
        if (PromoteSuccess)
        {
            MSG_ROLE_PROMOTE_DONE.Post(Model.RoleID);
            Roles.OnRolePromoteAnimationDone(Model.RoleID);
        }
    }

    private IEnumerable<string> GainsOf(int stars)
    {
        var ladder = Roles.LadderOf(Model.RoleID);
        // Both the current and the next step must exist on the ladder; at the last star there is
        // no next one and the list stays empty.
        if (ladder.Promotion(stars) is not { } now || ladder.Promotion(stars + 1) is not { } next)
        {
            yield break;
        }

        yield return $"{Localization.Format("角色界面突破最高等级")}: {RoleTexts.Gain($"{UIHelper.FormatLevel(now.maxLevel)} → {next.maxLevel}")}";
        // The effect line is left out when the hero has no promotion cell or its value at the next
        // star is 0.
        if (Roles.tableDatas.GetRoleTableData(Model.RoleID)?.PromotionCell is { } cell && cell.ValueAt(stars + 1) != 0)
        {
            yield return $"{Localization.Format("角色界面突破属性加成")}: {RoleTexts.Effect(cell, stars + 1)}";
        }
    }

    private void ShowCosts()
    {
        // Once PromoteSuccess is set, a late message must not replace the paid price with that of
        // the following star. Without a next star there is no price to draw.
        if (PromoteSuccess || Roles.PromotionOf(Model.RoleID) is not { } price)
        {
            return;
        }

        Cost[] costs =
        [
            Cost.InCurrency(Roles.CurrencyType_Gold, price.requiredGoldNum),
            Cost.InCurrency(Roles.CurrencyType_Promote, price.requiredBreakCrystal),
            new(DropContentItemType.RolePiece, Model.RoleID, Pieces, price.requiredPieceCount),
        ];
        // Costs of zero get no entry.
        Ui.Costs.Show([.. costs.Where(cost => cost.Needed > OperationData.Zero)], (view, cost) =>
        {
            // Holding exactly the needed amount is enough.
            var isShort = cost.Held < cost.Needed;
            view.Card.Show(cost.Kind, cost.ID);
            view.Amount.Text = $"{UIHelper.FormatAmount(cost.Held)}/{UIHelper.FormatAmount(cost.Needed)}";
            view.Amount.Color = Theme.ColorOf(isShort ? "relic" : "ink-house");
            // Only pieces can be topped up here. The dot appears when they are short and at least
            // one universal fragment is held to convert.
            view.Add.Active = cost.Kind == DropContentItemType.RolePiece;
            view.Add.Clicked.Set(OpenConversion);
            view.AddDot.ActiveValue = isShort && Wallet.CanAfford(GameConstants.CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT, 1);
        });
    }

    private void OnClickPromoteButton()
    {
        // The flag stops a second payment while the show plays. The price is read before Promote,
        // so a failure is explained with the price that was asked.
        if (PromoteSuccess || Roles.PromotionOf(Model.RoleID) is not { } price)
        {
            return;
        }

        PromoteSuccess = Roles.Promote(Model.RoleID);
        if (PromoteSuccess)
        {
            // The show ends in its own flash, so the usual close animation is skipped.
            Play_Close_Animation = false;
            Ui.Show.Play(Model.RoleID).OnComplete(CloseSelf).OwnedBy(OpenScope);
            return;
        }

        ExplainLack(price);
    }

    private void ExplainLack(RolePromotionTableData price)
    {
        // The three checks are independent, so several shortages can be reported after one press.
        // A negative requirement counts as 0 here.
        if (!Wallet.CanAfford(Roles.CurrencyType_Promote, Math.Max(0, price.requiredBreakCrystal)))
        {
            UITipsHelper.DisplayTips(UITipsType.Shortage, Roles.CurrencyType_Promote);
        }

        if (Wallet.GetBalance(Roles.CurrencyType_Gold) < price.requiredGoldNum)
        {
            UICommonTools.ShowNotEnoughGold();
        }

        if (Pieces < price.requiredPieceCount)
        {
            UITipsHelper.DisplayTips(UITipsType.Shortage, Model.RoleID);
        }
    }

    /// <summary>
    /// Held is read when the cost is made, so ShowCosts builds new ones for each redraw.
    /// </summary>
    private readonly record struct Cost(DropContentItemType Kind, int ID, OperationData Held, OperationData Needed)
    {
        public static Cost InCurrency(int id, OperationData needed) => new(DropContentItemType.Currency, id, Wallet.GetBalance(id), needed);
    }
}
