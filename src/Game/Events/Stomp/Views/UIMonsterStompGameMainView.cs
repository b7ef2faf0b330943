using Game.Events.PurchaseEvents;
using static Game.Events.Stomp.MonsterStompPlayer;

namespace Game.Events.Stomp;

/// <summary>The screen of a stomp game: the field, the waves, the two items, and the panels for a win and a loss.</summary>
public sealed class UIMonsterStompGameMainView : UIBaseView<UIMonsterStompGameMainComponents, UIMonsterStompGameMainUIModel>
{
    private const int RESCUE_AD_ID = 126;
    private const int LeastCombo = 2;

    private MonsterStompServiceLogic Game => Model.Logic;

    private static MonsterStompEvent Event => MonsterStompEvent.Current;

    public override UIModel CreateSample() => new UIMonsterStompGameMainUIModel(
        new MonsterStompServiceLogic(Rows<MonsterStompConfig.LevelItem>.All[0], PurchaseEventMonsterStompProxy.GetInstance().Shelter));

    public override void Dismiss()
    {
        if (Game.Win || Game.Lose)
        {
            QuitGame();
        }
        else
        {
            Ask("运营活动退出tit", "运营活动确认desc", "运营活动确认but", QuitGame);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Bang.Clicked.Add(() => Use(CURRENCY_COST_BANG));
        Ui.Spikes.Clicked.Add(() => Use(CURRENCY_COST_TOWER));
        Ui.Leave.Clicked.Add(QuitGame);
        Ui.Next.Clicked.Add(() => MonsterStompGame.GetInstance().NewGame(Event.Levels.CurrentLevelID));
        Ui.FreeRescue.Clicked.Add(() => UIVideoPopupModel.Offer(RESCUE_AD_ID, Localization.Format("stomp_lost_desc"), Game.Rescue));
        Ui.PaidRescue.Clicked.Add(() => Buy(Game.RescuePrice, () =>
        {
            Game.RescueCount++;
            Game.Rescue();
        }));
    }

    protected override void OnOpenFunction()
    {
        Ui.Board.Show(Game, OpenScope);
        Ui.Marks.Show([.. Enumerable.Range(1, Game.Waves.WaveCount)], (mark, wave) =>
            mark.Root.LocalPosition = new Vector2(Ui.Waves.Size.X * wave / Game.Waves.WaveCount, 0));
        MSG_MONSTER_STOMP_GAME_STATUS_CHANGED.Listen(OpenScope, RefreshStatus);
        MSG_MONSTER_STOMP_GAME_BIG_WAVE.Listen(OpenScope, () => Announce("踩人高潮提示", "boss-enter"));
        Event.Terms.Ended.Listen(OpenScope, _ => Game.Pause = true);
        Event.LeaveAtEnd(this, OpenScope, QuitGame);
        Announce("stomp_tap_to_stomp", "roar");
        RefreshStatus();
    }

    protected override void RefreshLocalizationFunction() => Ui.Level.Format("event_level", Game.LevelID);

    protected override void UpdateFunction(float deltaTime)
    {
        Ui.Waves.Value = Game.Waves.Progress;
        Ui.ComboPlate.Active = Game.Combo >= LeastCombo;
        Ui.Combo.Value = Game.Combo;
        Ui.Bangs.Value = CoinProxy.GetInstance().GetNumber(CURRENCY_COST_BANG);
        Ui.SpikeCount.Value = CoinProxy.GetInstance().GetNumber(CURRENCY_COST_TOWER);
        Ui.BangReady.Value = 1 - (Game.Player.BangCoolDown / Game.Setting.BangCoolDown);
        Ui.StompReady.Value = 1 - (Game.Player.StompCoolDown / Game.Setting.StompCoolDown);
        for (var i = 0; i < Ui.Marks.Count; i++)
        {
            Ui.Marks[i].Root.Grey = i >= Game.Waves.CurrentWaveIndex;
        }
    }

    private void QuitGame()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    private void Announce(string key, string sound)
    {
        Ui.Banner.KillTweens();
        (Ui.BannerText.Key, Ui.Banner.Alpha) = (key, 1);
        Ui.BannerText.PopIn(from: 2);
        Ui.Banner.TweenAlpha(0, 0.4f).WithDelay(2);
        SoundManager.GetInstance().PlayOneshotSound(sound);
    }

    private void RefreshStatus()
    {
        Ui.Board.ShowLives();
        Ui.Result.Active = Game.Win || Game.Lose;
        if (!Ui.Result.Active)
        {
            return;
        }

        var (ladder, hasGift) = (Event.Levels, !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RESCUE_AD_ID));
        (Ui.Verdict.Key, Ui.Words.Key) = Game.Win ? ("stomp_won", "stomp_won_desc") : ("stomp_lost", "stomp_lost_desc");
        Ui.Mood.ShowRole(Player.GetInstance().CurrentRoleID);
        Ui.Mood.Motion = Game.Win ? "cheer" : "stun";
        Ui.Party.Active = Game.Win;
        Ui.Prizes.Active = Game.Reward.Items.Count > 0;
        Ui.Prizes.Show(Game.Reward.Items);
        Ui.Next.Active = Game.Win && !ladder.IsMaxLevel;
        Ui.Hard.Active = Rows<MonsterStompConfig.LevelItem>.Get(ladder.CurrentLevelID).HardLevel != 0;
        (Ui.FreeRescue.Active, Ui.PaidRescue.Active) = (Game.Lose && hasGift, Game.Lose && !hasGift);
        Ui.FreeRescue.Show(RESCUE_AD_ID, Localization.Format("stomp_rescue"));
        Ui.PaidRescue.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Game.RescuePrice);
        Ui.Card.PopIn();
        SoundManager.GetInstance().PlayOneshotSound(Game.Win ? "win" : "lose");
    }

    private void Use(int item)
    {
        if (Game.Player.CanUse(item) != SkillCastStatus.Shortage)
        {
            Game.Player.Use(item);
            return;
        }

        Buy(BlueDiamondPrices.Of(item), () =>
        {
            CoinProxy.GetInstance().Gain(item, 1, BlueDiamondPrices.Reason);
            Game.Player.Use(item);
        });
    }

    private void Buy(int price, Action bought)
    {
        var held = CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND);
        Ask("运营活动购买道具tit", Localization.Format("运营活动购买道具desc", price, held), "按钮 OK", () =>
        {
            if (BlueDiamondPrices.TryPay(price))
            {
                bought();
                return;
            }

            Game.Pause = true;
            UIManager.GetInstance().Open<UILackView>(new UILackModel(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, () => Game.Pause = false));
        });
    }

    /// <summary>The game waits for the answer.</summary>
    private void Ask(string titleKey, string text, string agreeKey, Action agreed)
    {
        Game.Pause = true;
        UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = titleKey,
            ContentKey = text,
            BtnConfirmKey = agreeKey,
            OnClickCancel = () => Game.Pause = false,
            OnClickConfirm = () =>
            {
                Game.Pause = false;
                agreed();
            },
        });
    }
}
