/*
 * Offers one level of the dungeon in Model.TypeID to enter or to sweep. OnOpenFunction picks the
 * starting number, Step moves it, and RefreshLocalizationFunction redraws the panel from _number
 * and the dungeon's present state. Both buttons run through an ordered chain of refusals before
 * they act. The assault has no Chosen level, so there both chains end in PickAssaultTeam, which
 * stores the number and opens the team picker. Wherever the player moves on to a run, a sweep or
 * the picker, this view closes itself first.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Dungeons;

/// <summary>Picks a level of one dungeon, to enter or to sweep.</summary>
public sealed class UIDungeonChooseView : UIBaseView<UIDungeonChooseComponents, UIDungeonChooseModel>
{
    /// <summary>
    /// About 0.59 of full opacity. A dimmed arrow still takes taps; it is Step that turns them
    /// down.
    /// </summary>
    private const float DimmedArrow = 150 / 255f;

    /// <summary>
    /// Counts from 1. Opening clamps it to the dungeon's levels, and Step accepts no target beyond
    /// LevelToChallenge.
    /// </summary>
    private int _number;
    /// <summary>
    /// Raised when a film has paid out a key and consumed by the next OnOpenFunction, so one film
    /// leads to one showing of the ad-free shelf.
    /// </summary>
    private bool _lastTimeEnterByAD;

    private static UIManager Views => UIManager.GetInstance();

    private DungeonType Dungeon => Rows<DungeonType>.Get(Model.TypeID);

    /// <summary>Null in the assault, whose levels are drawn step by step.</summary>
    private DungeonLevel? Chosen => Dungeon.UIType == DungeonChoice.Assault ? null : DungeonLevel.Get(Model.TypeID, _number);

    /// <summary>Whether a run must end first, which another level must not change.</summary>
    private bool IsBusy => DungeonType.IsAnyFought || Dungeon.IsUnderWay;

    private bool IsRocket => Dungeon.UIType == DungeonChoice.Rocket;

    /// <summary>
    /// The rocket has a damage record in place of a highest completed level, so a record above zero
    /// counts as cleared. Elsewhere a completed level of 7 makes number 7 cleared and number 8 not.
    /// Chosen cannot be null through the assault in the first branch, and the second does not read
    /// it, so the assault can ask too.
    /// </summary>
    private bool IsCleared => IsRocket
        ? DungeonSettlementHelper.RocketRecord(Chosen!.LevelID).GreaterThanZero
        : DungeonProxy.GetInstance().GetMaxCompletedLevel(Model.TypeID) >= _number;

    public override UIModel CreateSample() => new UIDungeonChooseModel(LEVEL_TYPE_DIAMOND) { ignorePopupQueue = true };

    /// <summary>
    /// Refuses to open on top of itself, which is why the sweep closes the view before it opens it
    /// anew.
    /// </summary>
    public override bool CheckOpenCondition() => UIPanelState != UIPanelState.Open;

    protected override void OnLoadedFunction()
    {
        foreach (var (arrow, by) in new[] { (Ui.Previous, -1), (Ui.Next, 1) })
        {
            // The loop variables are fresh in each round, so both handlers of an arrow keep that
            // arrow's own direction.
            arrow.Clicked.Add(() => Step(by));
            LongPressListener.Repeat(arrow, () => Step(by));
        }

        Ui.Enter.Clicked.Add(OnClickEnter);
        Ui.Sweep.Clicked.Add(OnClickFarmQuickly);
    }

    protected override void OnOpenFunction()
    {
        // With 10 levels and level 8 to challenge, a missing number gives 8, 12 gives 10 and 0
        // gives 1. Math.Clamp throws if MaxLevelNumber is below 1, so a dungeon needs at least one
        // level.
        _number = Math.Clamp(Model.EnterLevelNumber ?? Dungeon.LevelToChallenge, 1, Dungeon.MaxLevelNumber);
        UIDungeonView.Show(Model.TypeID);
        MSG_KEY_MODIFY.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        MSG_SHOP_BOUGHT_GOODS.Listen(OpenScope, (_, _, _) => RefreshLocalizationFunction());
        if (_lastTimeEnterByAD)
        {
            // Lowered before the shelf opens, so that a later opening of this view does not bring
            // it up again.
            _lastTimeEnterByAD = false;
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = Chosen?.Level.levelName ?? Dungeon.Name;
        Ui.Poster.Show(Dungeon, Dungeon.UIDecorate02, Dungeon.UIDecorate01);
        DungeonPoster.ShowEnter(Ui.Enter, Dungeon);
        Ui.Film.Active = Dungeon.OffersKey;
        Ui.Sweep.Active = SystemManagement.IsSystemOpen(SystemIds.DungeonSweep);
        // The grey look does not block the tap: OnClickFarmQuickly still runs and tells the player
        // what is missing.
        Ui.Sweep.Show(IsCleared ? "ui-btn-confirm" : "ui-btn-disabled");
        Ui.Previous.Active = Ui.Next.Active = !IsRocket;
        Ui.Previous.Alpha = _number > 1 ? 1 : DimmedArrow;
        // Uses the same upper limit as Step. If level 5 is the one to challenge, the arrow is
        // dimmed at 5 and bright at 4.
        Ui.Next.Alpha = _number < Dungeon.LevelToChallenge ? 1 : DimmedArrow;
        Ui.Cleared.Active = IsCleared && !IsRocket;
        Ui.RewardIcon.Show(Dungeon.Icon);
        Ui.Inside.Active = IsRocket;
        // The rocket shows its record here, with 0 treasures if there is none yet, and returns
        // before the lines below can overwrite it with a level number.
        if (IsRocket)
        {
            Ui.Inside.Show(Dungeon.UIInside);
            Ui.Number.Text = $"{LevelRecordProxy.GetInstance().GetLevelRecord(Chosen!.LevelID)?.TreasureCount ?? 0}";
            Ui.Caption.Format("火箭副本最高记录名称", DungeonSettlementHelper.RocketRecord(Chosen!.LevelID).ToString());
            Ui.Reward.Format("火箭副本奖励描述文字");
            return;
        }

        Ui.Number.Text = $"{_number}";
        Ui.Caption.Format("gate_level");
        Ui.Reward.Text = Chosen is { } level
            ? UIHelper.FormatAmount(level.Reward)
            : Localization.Format("UIKey_Dungeon_PanelLvStage_SelectLv", _number);
    }

    private void Step(int by)
    {
        // Checks the target before moving, so a held arrow simply stops at the end: from 5 with
        // level 5 to challenge, a step to 6 changes and redraws nothing.
        if (_number + by >= 1 && _number + by <= Dungeon.LevelToChallenge)
        {
            _number += by;
            RefreshLocalizationFunction();
            Ui.Number.Bump();
        }
    }

    /// <summary>
    /// The busy check comes before the key check, so no film is offered for a run that could not
    /// start anyway.
    /// </summary>
    private void OnClickEnter()
    {
        if (IsBusy)
        {
            UICommonTools.ShowTips("dungeon_busy");
        }
        else if (!Dungeon.HasKey)
        {
            OfferKey(Dungeon);
        }
        else if (Chosen is { } level)
        {
            // The level was taken into a local by the pattern above, so the message does not
            // depend on the view's model after closing.
            CloseSelf();
            MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level.LevelID);
        }
        else
        {
            PickAssaultTeam(isQuicklyFarm: false);
        }
    }

    private void OfferKey(DungeonType type)
    {
        if (!type.OffersKey)
        {
            UILackView.Show(type.TicketID);
            return;
        }

        // The key is granted inside the callback and not on the tap. The amount is read once
        // there, so what is gained and what is shown agree.
        UIVideoPopupModel.Offer(type.AdID, Localization.Format("广告二次确认key01"), () =>
        {
            long count = CurrencyHelper.GetCurrencyAdAwardQuantity(type.TicketID);
            CoinProxy.GetInstance().Gain(type.TicketID, count, CurrencyObtainPass.副本);
            _lastTimeEnterByAD = true;
            UICommonTools.ShowRewards(new DropResult([new(DropContentItemType.Currency, type.TicketID, count)]));
        });
    }

    private void OnClickFarmQuickly()
    {
        // Sent before the checks, so taps by players without the sweep buff are counted as well.
        UIVipViewHelper.SendVipBIEvent(VipBiEventType.ClickQuicklyFarm);
        if (!GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.DungeonFarmQuickly))
        {
            CloseSelf();
            Views.Open<UIVipView>();
        }
        else if (IsBusy)
        {
            UICommonTools.ShowTips("dungeon_busy");
        }
        else if (!Dungeon.HasKey)
        {
            // Unlike OnClickEnter, a sweep without a key goes straight to the notice and offers no
            // film.
            UILackView.Show(Dungeon.TicketID);
        }
        else if (!IsCleared)
        {
            UICommonTools.ShowTips(IsRocket ? "tips文字key12" : "tips文字key07");
        }
        else if (Chosen is { } level)
        {
            // The choice makes way for the reward and comes back after it.
            CloseSelf();
            DungeonSettlementHelper.SettlementResult(level.Level, DungeonSettlementResult.Successed, isQuicklyFarm: true);
            // Passing the number keeps the player on the level just swept: after sweeping 3 the
            // view returns at 3, even if level 8 is the one to challenge.
            Views.Open<UIDungeonChooseView>(new UIDungeonChooseModel(level.GroupID, level.Number));
            MSG_TASK_COMPLETE_DUNGEON_SWEEP.Post(level.GroupID);
        }
        else
        {
            PickAssaultTeam(isQuicklyFarm: true);
        }
    }

    private void PickAssaultTeam(bool isQuicklyFarm)
    {
        // The picker's model carries nothing but the sweep flag, so the level number has to reach
        // it through the proxy before it opens.
        AssaultDungeonProxy.GetInstance().SetLevel(_number);
        CloseSelf();
        Views.Open<UIAssaultDungeonChooseRoleView>(new UIAssaultDungeonChooseRoleModel(isQuicklyFarm));
    }
}
