/*
 * Shows the state of a running game and turns its buttons into uses of items, rescues and ways
 * out. UpdateFunction reads the bars and the combo every frame, while messages refresh the outcome
 * panel and the counts of items. Purchases go from Use or RescueGame through Buy to Ask, which
 * pauses the game until the player answers. The screen leaves the mode by posting a message, but
 * goes on to the next level within it.
 */
using Game.Events.PurchaseEvents;
using static Game.Events.Stomp.MonsterStompServiceLogic;

namespace Game.Events.Stomp;

/// <summary>The screen over a stomp game: the waves, the two items, and the panels for a win and a loss.</summary>
public sealed class UIMonsterStompGameMainView : UIBaseView<UIMonsterStompGameMainComponents, UIMonsterStompGameMainUIModel>
{
    private const int RESCUE_AD_ID = 126;
    private const int RescuePriceConfig = 410;

    private MonsterStompServiceLogic GameLogic => Model.Logic;

    private static MonsterStompEvent Event => MonsterStompEvent.Current;

    /// <summary>
    /// With settings of 50 and 20 the price is 50, then 70, then 90, as each paid rescue raises
    /// RescueCount.
    /// </summary>
    private int RescuePrice => BaseConfig.Int(RescuePriceConfig, 1) + (BaseConfig.Int(RescuePriceConfig, 2) * GameLogic.RescueCount);

    public override UIModel CreateSample()
    {
        var game = PurchaseEventMonsterStompProxy.GetInstance().Game;
        game.NewGame(Event.LevelProgressProxy.LevelIDs[0]);
        // The shelter is there only after some updates; steps of 0 bring the game to that point
        // without letting time pass.
        while (game.Logic!.Shelter == null)
        {
            game.Update(0);
        }

        return new UIMonsterStompGameMainUIModel(game.Logic);
    }

    public override void Dismiss()
    {
        if (GameLogic.Win || GameLogic.Lose)
        {
            QuitGame();
        }
        else
        {
            Ask("运营活动退出tit", "运营活动确认desc", "运营活动确认but", QuitGame, isDangerous: true);
        }
    }

    protected override void OnLoadedFunction()
    {
        // The handlers read GameLogic at the click and not when they are added, so they act on the
        // model that the screen has then.
        Ui.Bang.Clicked.Add(() => Use(CURRENCY_COST_BANG, GameLogic.Player.CanBang(), GameLogic.Player.OnBang));
        Ui.Spikes.Clicked.Add(() =>
            Use(CURRENCY_COST_TOWER, GameLogic.Player.CanRestockingAmmunition(), GameLogic.Player.RestockingAmmunition));
        Ui.Leave.Clicked.Add(QuitGame);
        Ui.Next.Clicked.Add(SuccessQuitGame);
        Ui.Rescue.Clicked.Add(RescueGame);
    }

    protected override void OnOpenFunction()
    {
        GameLogic.Scene.SetParent(Ui.Field);
        GameLogic.Scene.Active = true;
        // Three waves on a bar 600 wide are marked at 200, 400 and 600, the last at its end.
        // Without waves the list is empty, and nothing is divided by zero.
        Ui.Marks.Show([.. Enumerable.Range(1, GameLogic.SpawnWavesElapsed.Count)], (mark, wave) =>
            mark.Root.LocalPosition = new Vector2(Ui.Waves.Size.X * wave / GameLogic.SpawnWavesElapsed.Count, 0));
        MSG_MONSTER_STOMP_GAME_STATUS_CHANGED.Listen(OpenScope, RefreshStatus);
        MSG_MONSTER_STOMP_GAME_USED_CURRENCY.Listen(OpenScope, RefreshCurrency);
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => RefreshCurrency());
        MSG_MONSTER_STOMP_GAME_BIG_WAVE.Listen(OpenScope, () => Announce("踩人高潮提示", "boss-enter"));
        Announce("stomp_tap_to_stomp", "roar");
        RefreshStatus();
        RefreshCurrency();
    }

    // A win that has just been paid is shown first; the way on from there leads here again.
    protected override void OnRunEnded()
    {
        // A game without prizes leaves too, won or not. Only prizes in hand while Win is still
        // false keep the player here.
        if (GameLogic.Win || GameLogic.Reward.Items.Count == 0)
        {
            GameLogic.SetPause(true);
            LeaveAfterNotice(QuitGame);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Level.Format("特性组合等级key", GameLogic.LevelID);

    protected override void UpdateFunction(float deltaTime)
    {
        Ui.Waves.Value = WaveProgress();
        Ui.Combo.Value = GameLogic.Combo;
        Ui.BangReady.Value = GameLogic.Player.BangCoolDown / GameLogic.SettingConfig!.BangCoolDown;
        Ui.StompReady.Value = GameLogic.Player.StompCoolDown / GameLogic.SettingConfig.StompCoolDown;
        for (var i = 0; i < Ui.Marks.Count; i++)
        {
            // At index 2 of 4 waves the first two marks have their colour.
            Ui.Marks[i].Root.Grey = i >= GameLogic.CurrentWaveIndex;
        }
    }

    // The big waves stand at even distances, however long each takes.
    private float WaveProgress()
    {
        var (waves, index) = (GameLogic.SpawnWavesElapsed, GameLogic.CurrentWaveIndex);
        // At index 1 of 4 waves, with 5 of 10 passed, the bar stands at (0.5 + 1) / 4 = 0.375.
        // After the last wave the share is 0, because the index alone already makes 1. A wave with
        // a length of 0 counts as passed.
        var share = index >= waves.Count ? 0 : waves[index] > 0 ? Math.Clamp(GameLogic.CurrentWaveProcess / waves[index], 0, 1) : 1;
        return (share + index) / Math.Max(1, waves.Count);
    }

    private static void QuitGame() => MSG_GAMESTATE_TRANS_2_LEVEL.Post();

    private static void SuccessQuitGame()
    {
        if (Event.LevelProgressProxy.IsMaxLevel())
        {
            QuitGame();
            return;
        }

        // The level is fixed at the click. The next game starts through OnEntryState in the same
        // mode, without a trip to the main level.
        var level = Event.LevelProgressProxy.CurrentLevelID;
        UIManager.GetInstance().Open<UICutSceneView>(
            new UICutSceneModel(() => PurchaseEventMonsterStompProxy.GetInstance().OnEntryState(level)));
    }

    private void Announce(string key, string sound)
    {
        // Stops the fade of an earlier banner, which would go on hiding the new one. The text then
        // stands for 2 seconds and fades in 0.4.
        Ui.Banner.KillTweens();
        (Ui.BannerText.Key, Ui.Banner.Alpha) = (key, 1);
        Ui.BannerText.PopIn(from: 2);
        Ui.Banner.TweenAlpha(0, 0.4f).WithDelay(2);
        SoundManager.GetInstance().PlayOneshotSound(sound);
    }

    private void RefreshCurrency()
    {
        Ui.Bangs.Text = $"X{CoinProxy.GetInstance().GetNumber(CURRENCY_COST_BANG)}";
        Ui.SpikeCount.Text = $"X{CoinProxy.GetInstance().GetNumber(CURRENCY_COST_TOWER)}";
        var isUsedUp = AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RESCUE_AD_ID, out var left);
        (Ui.Video.Active, Ui.Diamond.Active, Ui.VideosLeft.Text) = (!isUsedUp, isUsedUp, left);
    }

    private void RefreshStatus()
    {
        // A pause is news too, and must not play the outcome again.
        var isShown = Ui.Result.Active;
        // The old state of the panel has to be read before this line. A rescue that clears Lose
        // hides the panel, so a later outcome is shown in full again.
        Ui.Result.Active = GameLogic.Win || GameLogic.Lose;
        if (isShown || !Ui.Result.Active)
        {
            return;
        }

        (Ui.Verdict.Key, Ui.Words.Key) = GameLogic.Win ? ("stomp_won", "stomp_won_desc") : ("stomp_lost", "stomp_lost_desc");
        Ui.Mood.ShowRole(Player.GetInstance().CurrentRoleID);
        Ui.Mood.ShowOutcome(GameLogic.Win);
        Ui.Party.Active = GameLogic.Win;
        Ui.Prizes.Active = GameLogic.Reward.Items.Count > 0;
        Ui.Prizes.Show(GameLogic.Reward.Items);
        var hasNext = Event.LevelProgressProxy.NextLevelID(GameLogic.LevelID, out var next);
        Ui.Next.Active = GameLogic.Win && hasNext;
        // The row is read only if hasNext is true, since next means nothing otherwise.
        Ui.Hard.Active = hasNext && Rows<MonsterStompConfig.LevelItem>.Get(next).HardLevel != 0;
        Ui.Rescue.Active = GameLogic.Lose;
        Ui.Card.PopIn();
        SoundManager.GetInstance().PlayOneshotSound(GameLogic.Win ? "battle_win" : "battle_lose");
    }

    private void RescueGame()
    {
        // A player with IsAdVip who is below today's limit goes to PlayAd without asking whether
        // an ad is ready. Others need a ready ad, and failing that the rescue is sold for
        // diamonds.
        var isPaidAtOnce = AdProxy.GetInstance().IsAdVip && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RESCUE_AD_ID);
        if (isPaidAtOnce || AdSystem.GetInstance().AdIsReady(RESCUE_AD_ID))
        {
            AdSystem.GetInstance().PlayAd(RESCUE_AD_ID, WhileOpen(() =>
            {
                GameLogic.Rescue();
                RefreshCurrency();
            }));
            return;
        }

        Buy(RescuePrice, () =>
        {
            // Raised only after the payment, so the price just paid rests on the old count and the
            // next one is higher.
            GameLogic.RescueCount++;
            GameLogic.Rescue();
        });
    }

    private void Use(int item, SkillCastStatus status, Action use)
    {
        // Only Shortage leads to an offer. With Unsuitable and CoolDown the item's method is
        // called as well, so it has to expect those states.
        if (status != SkillCastStatus.Shortage)
        {
            use();
            return;
        }

        Buy(BlueDiamondPrices.Of(item), () =>
        {
            // The bought piece is added first, so that use() finds one to spend.
            CoinProxy.GetInstance().Gain(item, 1, BlueDiamondPrices.Reason);
            use();
        });
    }

    private void Buy(int price, Action bought)
    {
        var text = Localization.Format("运营活动购买道具desc", BlueDiamondPrices.TextOf(price));
        Ask("运营活动购买道具tit", text, "按钮 OK", () =>
        {
            if (BlueDiamondPrices.TryPay(price))
            {
                bought();
                return;
            }

            // Ask has just ended its own pause, so a new one is set for as long as the screen
            // about missing diamonds is open.
            GameLogic.SetPause(true);
            UIManager.GetInstance().Open<UILackView>(
                new UILackModel(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, () => GameLogic.SetPause(false)) { StaysHere = true });
        });
    }

    /// <summary>The game waits for the answer.</summary>
    private void Ask(string titleKey, string text, string agreeKey, Action agreed, bool isDangerous = false)
    {
        GameLogic.SetPause(true);
        UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = titleKey,
            ContentKey = text,
            BtnConfirmKey = agreeKey,
            BtnCancelKey = "按钮取消",
            IsDangerous = isDangerous,
            IsGrave = true,
            OnClickCancel = () => GameLogic.SetPause(false),
            OnClickConfirm = () =>
            {
                // The pause has to end before agreed() runs, because agreed() may set a new one,
                // as Buy does when the player cannot pay. The other way round, the game would run
                // on behind that screen.
                GameLogic.SetPause(false);
                agreed();
            },
        });
    }
}
