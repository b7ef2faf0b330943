/*
 * Joins the mine's screen to the game: OnLoadedFunction wires the buttons and tool slots, and
 * OnOpenFunction subscribes to messages through OpenScope. Tools act by way of SelectedID: a slot
 * selects its currency, the board strikes, and the resulting messages refresh stocks, prizes and
 * the miner. OnSecond redraws what changes with time alone, such as the pickaxe countdown and the
 * task period. Prizes are redrawn after strikes, claims and restarts.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Mining;

/// <summary>The mine: its map, the three tools, the two prizes to dig for, and auto mining for holders of the VIP card.</summary>
public sealed class UIMiningView : UIBaseView<UIMiningComponents>
{
    private static readonly int[] Tools = [CURRENCY_TYPE_SMALL_BOOM, CURRENCY_TYPE_PICKAXE, CURRENCY_TYPE_BIG_BOOM];

    private static MiningProxy Mine => MiningProxy.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        UIManagerExtension.ExitMiningView();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tools.Show(Tools, (slot, currency) =>
        {
            slot.Root.Name = $"Tool{currency}";
            Wire(slot.Item, currency);
        });
        // Current is looked up at the click, as claiming moves the chain on. Claim gives null when
        // the step is not done yet, and ShowClaimed then does nothing.
        Ui.TaskPrize.Clicked.Add(() => ShowClaimed(PickaxeTask.Current.Claim()));
        Ui.DepthPrize.Clicked.Add(() => ShowClaimed(DepthReward.Next.Claim()));
        Ui.Fast.Clicked.Add(() =>
        {
            // CheckCard opens the VIP offer itself when the card is missing, so there is no other
            // branch here.
            if (UIMiningFastView.CheckCard())
            {
                UIManager.GetInstance().Open<UIMiningFastView>();
            }
        });
        Ui.FastExit.Clicked.Add(() => MSG_MINING_Fast.Post(false));
        Ui.Help.Clicked.Add(() => UIManager.GetInstance()
            .Open<UICommonDialogsView>(new UICommonDialogModel("挖矿系统界面文字key09", "挖矿系统界面文字key12", "icon-ft-mine")));
    }

    protected override void OnOpenFunction()
    {
        // Comes before the countdown, which reads the RefreshStamp that a first visit sets here.
        PickaxeTask.Begin();
        Ui.TaskTime.CountDown(() => PickaxeTask.SecondsLeft, TimeHelper.GeneralTimeFormat_2Parts, "挖矿系统界面文字key01");
        Ui.Board.Show(MiningRoot.GetInstance().region.tilemaps, OpenScope);
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => ShowTools());
        MSG_MINING_USE_BOMB.Listen(OpenScope, (_, _) => OnStruck());
        MSG_MINING_ChangeDepth.Listen(OpenScope, () => Ui.Depth.Bump());
        MSG_MINING_DIG_FAILED.Listen(OpenScope, OnDigFailed);
        MSG_MINING_Fast.Listen(OpenScope, ShowMode);
        MSG_MINING_Fast_PlayAni.Listen(OpenScope, () => Ui.Miner.PlayOnce("attack"));
        MSG_MINING_Fast_NoMoney.Listen(OpenScope, () => UICommonTools.ShowTips("挖矿系统tips04"));
        MSG_FLYING_COIN.Listen(OpenScope, CatchCoins);
        MSG_FLYING_DROP_ITEM.Listen(OpenScope, (prop, count, start) =>
            Ui.Miner.GetOrAdd<IconFlying>().StartFly(start, count, TableDatas.GetRow("item", prop).Text("Icon"), flyingOnUI: true));
        OpenScope.EverySecond(OnSecond);
        ShowMode(isFast: false);
    }

    protected override void RefreshLocalizationFunction()
    {
        OnSecond();
        ShowPrizes();
    }

    protected override void OnCloseFunction() => FastHelper.ReportOre();

    private void Wire(UIMiningItem slot, int currency)
    {
        slot.Hold(currency);
        slot.Handle.Clicked.Add(() =>
        {
            Select(currency);
            slot.OfferVideo();
        });
        // Picking a tool up also selects it, so that the strike on release is made with it.
        slot.Handle.DragBegan.Add(_ => Select(currency));
        slot.Handle.Dragged.Add(pointer => Ui.Board.ShowHint(pointer.Position));
        slot.Handle.Dropped.Add(point => Drop(point));
        slot.Handle.DragCancelled.Add(() => Drop(null));
    }

    /// <summary>
    /// Ends a drag, with null for a cancelled one. Strike is given no tool, so the dragged one must
    /// stay selected until after it; only then does the pickaxe return to hand. That return happens
    /// on a cancelled drag and during auto mining as well.
    /// </summary>
    private void Drop(Vector2? point)
    {
        Ui.Board.HideHint();
        if (point != null && !Mine.isFastMode)
        {
            Ui.Board.Strike(point.Value);
        }

        Select(CURRENCY_TYPE_PICKAXE);
    }

    private void Select(int currency)
    {
        Mine.SelectedID = currency;
        ShowTools();
    }

    /// <summary>
    /// Null for a currency that has no slot in the bar.
    /// </summary>
    private UIMiningItem? SlotOf(int currency) => Ui.Tools.FirstOrDefault(slot => slot.Item.ID == currency)?.Item;

    private void OnSecond()
    {
        // The period can run out while the view is open, and the prizes then have to show the
        // first step again.
        if (PickaxeTask.RestartIfDue())
        {
            ShowPrizes();
        }

        Ui.Fast.Active = !Mine.isFastMode && SystemManagement.IsSystemOpen(SystemIds.FastMining);
        Ui.FastLock.Active = !GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days);
        ShowTools();
    }

    private void OnStruck()
    {
        ShowPrizes();
        // In auto mining the swing is played on MSG_MINING_Fast_PlayAni instead.
        if (!Mine.isFastMode)
        {
            Ui.Miner.PlayOnce("attack");
        }
    }

    private void OnDigFailed(int currency, bool isLacking)
    {
        SlotOf(currency)?.Refuse();
        // Repeated failures must not stack the lack view, so it opens, and is reported, only while
        // none is open. Bombs just show the refusal.
        if (isLacking && currency == CURRENCY_TYPE_PICKAXE && !UIManager.GetInstance().PanelIsOpen<UILackView>())
        {
            UILackView.Show(currency);
            BIEventHelper.SendMining(currency, openLack: true);
        }
    }

    private void ShowTools()
    {
        foreach (var slot in Ui.Tools)
        {
            slot.Item.RefreshShow();
        }
    }

    private void ShowPrizes()
    {
        var (task, prize, used) = (PickaxeTask.Current, DepthReward.Next, Mine.Data.UsePickaxeCount);
        // Swings beyond the goal carry over to the next step and are shown apart: 12 used of 10
        // reads 10(+2)/10, with the bracket in colour.
        var surplus = used > task.PickaxeNum ? $"<color=#FFE100>(+{used - task.PickaxeNum})</color>" : "";
        Ui.TaskBar.Value = (float)used / task.PickaxeNum;
        Ui.TaskCount.Text = $"{Math.Min(used, task.PickaxeNum)}{surplus}/{task.PickaxeNum}";
        ShowPrize(Ui.TaskPrize, Ui.TaskReady, task.DropID, task.CanClaim);
        ShowPrize(Ui.DepthPrize, Ui.DepthReady, prize.DropID, prize.CanClaim);
        Ui.DepthPrize.IsClaimed = prize.IsClaimed;
        Ui.DepthGoal.Text = $"{prize.Depth}m";
        // Depth starts at -1 in a new record, which is shown as 0m.
        Ui.Depth.Text = $"{Math.Max(0, Mine.Depth)}m";
    }

    private static void ShowPrize(ItemCard card, RedpointNode mark, int dropId, bool canClaim)
    {
        // The first possible item stands for the whole drop, so the drop must have at least one.
        card.Show(DropSystem.GetInstance().GetPossibleDrop(dropId).Items[0]);
        (card.IsChosen, mark.ActiveValue) = (canClaim, canClaim);
    }

    private void ShowClaimed(DropResult? granted)
    {
        if (granted != null)
        {
            UICommonTools.ShowRewards(granted);
            ShowPrizes();
        }
    }

    /// <summary>
    /// Auto mining works with the pickaxe, so the bomb slots are hidden and any bomb in hand is put
    /// back.
    /// </summary>
    private void ShowMode(bool isFast)
    {
        foreach (var slot in Ui.Tools)
        {
            slot.Root.Active = !isFast || slot.Item.ID == CURRENCY_TYPE_PICKAXE;
        }

        Ui.FastExit.Active = isFast;
        Select(CURRENCY_TYPE_PICKAXE);
        OnSecond();
    }

    private void CatchCoins(int currency, int count, Vector2 start, bool isOnUI)
    {
        // Coins fly to their tool's slot if there is one; the party cookie has none and goes to
        // its own widget.
        SlotOf(currency)?.Receive(start, count, isOnUI);
        if (currency == CURRENCY_TYPE_ACTIVITY_CRAZY_PARTY_COOKIE)
        {
            Ui.Party.Catch(currency, count, start);
        }
    }
}
