/*
 * Plays out a summon result card by card and offers the next summon from the same screen. Show
 * opens the panel or hands the new result to the open one; either way Refresh resets the state and
 * lays out hidden cards. UpdateFunction then counts _wait down and calls RevealNext for each card
 * and Finish once after the last. Landing happens later, in a tween callback, so cards are still
 * in flight while others start. While auto summoning runs, rare cards neither hold up the reveal
 * nor shake the stage.
 */
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>The machine rattles and throws out its prizes one by one; a rare one shakes the screen and holds the rest up.</summary>
public sealed class UISummonResultView : UIBaseView<UISummonResultComponents, UISummonResultModel>
{
    private const float YieldTime_Normal = 0.028f;
    private const float YieldTime_Rare = 0.3f;
    private const float WindUpSeconds = 0.35f;
    private const float FlightSeconds = 0.26f;
    private const float ShakeStrength = 8;
    private const int DefaultShakeQuality = 4;
    private const int FewCards = 12;

    /// <summary>
    /// Kept apart from Model because Refresh can replace the result while the panel stays open.
    /// Kind and MinQualityForShake read it, so it must be set before they are used.
    /// </summary>
    private UISummonResultModel _result = null!;
    /// <summary>
    /// Both the number of cards thrown out so far and the index of the next one.
    /// </summary>
    private int _revealed;
    private int _bestQuality;
    /// <summary>
    /// Unscaled seconds until the next reveal step. It may fall below zero, and the overshoot is
    /// carried into the next wait.
    /// </summary>
    private float _wait;
    private bool _isRevealing;

    /// <summary>
    /// Dismissing is allowed in mid-reveal during auto summoning because Dismiss then only stops
    /// the run and leaves the screen open.
    /// </summary>
    public override bool CanBeDismissed => Auto.AutoSummoning || !_isRevealing;

    private static SummonSystem Summons => SummonSystem.GetInstance();

    private static AutoSummonFunction Auto => Summons.autoSummonFunction;

    private SummonKind Kind => SummonKind.Of(_result.summonPropType);

    // The level that the draw itself has reached celebrates only the next one.
    private int MinQualityForShake =>
        Summons.tableDatas.GetTableData(Kind.PropType, _result.LevelBefore)?.MinQualityForShake ?? DefaultShakeQuality;

    public static void Show(UISummonResultModel result)
    {
        var views = UIManager.GetInstance();
        if (views.PanelIsOpen<UISummonResultView>())
        {
            views.GetPanelView<UISummonResultView>().Refresh(result);
        }
        else
        {
            views.Open<UISummonResultView>(result);
        }
    }

    public override UIModel CreateSample()
    {
        var gear = PropTableDatas.GetInstance().GetPropIDsByPropType(GameConstants.PROP_TYPE_EQUIPMENT);
        // Each ninth card from index 4 takes gear 4 to 7, and the others take gear 0, 2, 11 or 13,
        // so at least 14 equipment props are needed. The two new ones, gear 5 and 7, turn up at
        // cards 13 and 31.
        var ids = Enumerable.Range(0, 35).Select(i => gear[i % 9 == 4 ? 4 + i / 9 : i * 7 % 4 + i % 2 * 10]).ToList();
        return new UISummonResultModel(GameConstants.PROP_TYPE_EQUIPMENT, 1) { idList = ids, NewIDs = [gear[5], gear[7]] };
    }

    public override void Dismiss()
    {
        if (Auto.AutoSummoning)
        {
            Auto.StopAutoSummon();
        }
        else
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Small.Clicked.Add(() => Summon(Kind.Small));
        Ui.Large.Clicked.Add(() => Summon(Kind.Large));
        Ui.Stop.Clicked.Add(Auto.StopAutoSummon);
        // The third argument is the reveal time of a large summon without wind-up or rare holds:
        // 35 cards would give 0.98 seconds.
        Ui.Auto.Clicked.Add(() => Auto.StartAutoSummon(
            Kind.PropType, Kind.Large, GetSummonTimesAndPrice(Kind.Large).Count * YieldTime_Normal, ShowButtons));
    }

    protected override void OnOpenFunction() => Refresh(Model);

    protected override void RefreshLocalizationFunction() => ShowButtons();

    // Left running, it would go on spending at the next summon of any kind.
    protected override void OnCloseFunction() => Auto.StopAutoSummon();

    protected override void UpdateFunction(float deltaTime)
    {
        // A slow frame reveals several cards to keep pace: with 0.028 left, a frame of 0.1 seconds
        // reveals three and leaves a wait of 0.012. Finish ends the loop by clearing _isRevealing.
        for (_wait -= Time.UnscaledDelta; _isRevealing && _wait <= 0;)
        {
            _wait += _revealed < _result.count ? RevealNext() : Finish();
        }

        Auto.OnUpdate(Time.UnscaledDelta);
    }

    private static Color ColourOf(RewardLook look) => Theme.ColorOf(ItemCard.QualityName(look.Quality) + "-light");

    private void Summon(SummonType summonType)
    {
        // A refused summon brings no new result to show, so the screen closes.
        if (!Summons.Summon(Kind.PropType, summonType))
        {
            CloseSelf();
        }
    }

    private void Refresh(UISummonResultModel result)
    {
        (_result, _revealed, _bestQuality, _isRevealing, _wait) = (result, 0, 0, true, WindUpSeconds);
        // Up to 12 prizes get four columns of large cards; from 13 on, seven columns of small
        // ones.
        var isFew = result.count <= FewCards;
        Ui.Table.Columns = isFew ? 4 : 7;
        Ui.Table.Cell = new Vector2(isFew ? 216 : 136);
        Ui.Table.Gap = isFew ? new Vector2(28, 36) : new Vector2(8, 22);
        Ui.Prizes.Show([.. Enumerable.Range(0, result.count)], PrepareCard);
        Ui.Best.Active = Ui.Upgrade.Active = false;
        Ui.Glow.Color = Theme.ColorOf("plum-1");
        Ui.Wallet.Currency = GetSummonTimesAndPrice(Kind.Large).Currency;
        Ui.Machine.Show(Kind.Machine);
        // The shake of the previous result is brought to its end first, so that two shakes do not
        // work on the machine at once.
        Ui.Machine.KillTweens(complete: true);
        // Lasts as long as a reveal without rare holds: 10 prizes give 0.35 + 10 × 0.028 = 0.63
        // seconds.
        Ui.Machine.Shake(new Vector2(16, 6), WindUpSeconds + result.count * YieldTime_Normal, vibrato: 30).Unscaled();
        Ui.LevelBar.Show(Kind.PropType);
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Hero.Motion = Ui.Friend.Motion = "idle";
        UIManager.GetInstance().PlayOneShot("chest-shake");
        ShowButtons();
    }

    private void PrepareCard(UISummonResultComponents.Prize prize, int index)
    {
        var look = _result.LookAt(index);
        // Cards are reused between results, and a tween from the last one could still move, scale
        // or land this card.
        prize.Card.KillTweens();
        (prize.Card.Width, prize.Card.Height) = (Ui.Table.Cell.X, Ui.Table.Cell.Y);
        if (_result.idList.Count > 0)
        {
            prize.Card.Show(DropContentItemType.Item, _result.idList[index], 1);
        }
        else
        {
            prize.Card.Show(look);
        }

        prize.Card.IsNew = look.IsNew;
        // The card stays hidden in its slot until RevealNext throws it out, and the halo until a
        // rare card lands.
        prize.Card.Active = prize.Halo.Active = false;
    }

    /// <summary>
    /// Throws out the next card and returns the seconds to wait before the following step. The
    /// caller must check that a card is left.
    /// </summary>
    private float RevealNext()
    {
        var prize = Ui.Prizes[_revealed++];
        var isRare = prize.Card.Look.Quality >= MinQualityForShake;
        prize.Card.Active = true;
        // The root keeps the slot in the table while the card starts at the chute, given as an
        // offset from that slot, and flies to offset zero.
        prize.Card.LocalPosition = Ui.Chute.Position - prize.Root.Position;
        prize.Card.SetScale(0.2f);
        prize.Card.TweenLocalPosition(Vector2.Zero, FlightSeconds).WithEase(Ease.OutCubic).Unscaled();
        prize.Card.TweenScale(isRare ? 1.5f : 1.12f, FlightSeconds).Unscaled().OnComplete(() => Land(prize, isRare));
        UIManager.GetInstance().PlayOneShot(isRare ? "choukaxiyou" : "chouka");
        return isRare && !Auto.AutoSummoning ? YieldTime_Rare : YieldTime_Normal;
    }

    /// <summary>
    /// Runs when the flight ends, 0.26 seconds after the throw, by which time about nine more
    /// ordinary cards may have started.
    /// </summary>
    private void Land(UISummonResultComponents.Prize prize, bool isRare)
    {
        var look = prize.Card.Look;
        prize.Card.TweenScale(1, isRare ? 0.35f : 0.12f).WithEase(Ease.OutBack).Unscaled();
        if (!isRare)
        {
            return;
        }

        prize.Halo.Active = true;
        prize.Rays.Color = prize.Shine.Color = ColourOf(look);
        prize.Flash.Play();
        Ui.Hero.Motion = Ui.Friend.Motion = "cheer";
        if (!Auto.AutoSummoning)
        {
            Ui.Stage.KillTweens(complete: true);
            Ui.Stage.Shake(new Vector2(ShakeStrength), YieldTime_Rare, vibrato: 40).Unscaled();
        }

        ShowBest(look);
    }

    private void ShowBest(RewardLook look)
    {
        // An equal quality does not replace the shown prize, so the first of the best quality
        // stays and the burst plays once for it.
        if (look.Quality <= _bestQuality)
        {
            return;
        }

        _bestQuality = look.Quality;
        Ui.Glow.Color = ColourOf(look);
        Ui.Best.Active = true;
        Ui.BestQuality.Show(look.Quality);
        Ui.BestName.Text = look.Name;
        Ui.Best.PopIn(from: 0.4f);
        Ui.Burst.Play();
    }

    private float Finish()
    {
        _isRevealing = false;
        // Covers draws in which no card was rare enough for Land to show. Ties in quality go to a
        // new prop. If the best card is still in flight, its later landing finds the quality
        // already shown and does not repeat it.
        if (Enumerable.Range(0, _result.count).Select(_result.LookAt).MaxBy(look => (look.Quality, look.IsNew)) is { } best)
        {
            ShowBest(best);
        }

        Ui.Hero.Motion = Ui.Friend.Motion = "cheer";
        // Compares with the level before the draw, so a draw that passes several levels is
        // announced as one rise.
        if (SummonSystem.LevelOf(Kind.PropType) is var level && level > _result.LevelBefore)
        {
            Ui.Upgrade.Refresh(Kind.PropType, _result.LevelBefore, level);
            UIManager.GetInstance().PlayOneShot("level-up");
        }

        ShowButtons();
        return 0;
    }

    /// <summary>
    /// Brings the buttons in line with the reveal and the auto run. It is called at the start and
    /// end of a reveal, on localization changes, and by the auto run as its callback.
    /// </summary>
    private void ShowButtons()
    {
        Ui.Buttons.Active = !Auto.AutoSummoning;
        Ui.Running.Active = Auto.AutoSummoning;
        Ui.Small.Interactable = Ui.Large.Interactable = Ui.Auto.Interactable = !_isRevealing;
        Ui.Close.Active = !_isRevealing && !Auto.AutoSummoning;
        Ui.Small.ShowSummon(Kind.PropType, Kind.Small);
        Ui.Large.ShowSummon(Kind.PropType, Kind.Large);
        Ui.Auto.Active = Summons.TokenIsEnough(Kind.Large);
        // Reuses the count text that ShowSummon has just put on the large button, so it must come
        // after that call.
        Ui.AutoText.Text = $"{Ui.Large.Text}<br>{Localization.Format("商店界面文字key30")}";
    }
}
