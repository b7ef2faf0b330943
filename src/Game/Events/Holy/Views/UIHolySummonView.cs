/*
 * Runs the nest, where single, ten and video summons draw their pieces first and pass them to
 * Hatch for the show. Hatch turns the buttons off, wobbles and bursts the egg, and then opens the
 * result view, which gets Summon as its callback for another round. Summon1's Interactable doubles
 * as the mark that no egg is hatching, and the refresh reads it for the video button. Rest
 * restores that state on opening and after each completed hatch.
 */
namespace Game.Events.Holy;

/// <summary>The nest. The pieces are granted at the tap; the egg's wobble only delays their showing.</summary>
public sealed class UIHolySummonView : UIBaseView<UIHolySummonComponents>
{
    private const float HatchSeconds = 3.1f;
    private const float BurstSeconds = 0.4f;
    private const int Wobbles = 3;
    private const float WobbleDegrees = 5;
    private const float InactiveAlpha = 0.75f;

    private static HolyDraw Draw => HolyRuntime.Current.draw;

    private static int VideoAdId => HolyRuntime.Current.videoAdId;

    /// <summary>
    /// The cast drops any fraction of the configured number.
    /// </summary>
    private static int VideoSummonCount => (int)Rows<AdTableData>.Get(VideoAdId).EffectNum_1;

    protected override void OnLoadedFunction()
    {
        Ui.Summon1.Clicked.Add(() => Summon(tenfold: false));
        Ui.Summon10.Clicked.Add(() => Summon(tenfold: true));
        // The pieces are drawn inside the callback, before Hatch looks at whether the view is
        // still open.
        Ui.SummonVideo.Clicked.Add(() => UIVideoPopupModel.Offer(
            VideoAdId, Localization.Format("广告二次确认key10"), () => Hatch(Draw.DrawXPieces(VideoSummonCount))));
        Ui.Wish.Clicked.Add(() => UIManager.GetInstance().Open<UIHolyWishSelectView>(new UIHolyWishSelectModel(Draw.wishPieceId)));
        // Opens with nobody chosen, unlike the button above, so confirming without a tap stores 0
        // as the wish.
        Ui.WishSelect.Clicked.Add(() => UIManager.GetInstance().Open<UIHolyWishSelectView>(new UIHolyWishSelectModel(selectedID: 0)));
        Ui.Vip.Clicked.Add(() => UIManager.GetInstance().Open<UIHolyVipView>());
        Ui.VipDot.Watch(() => HolyVipProxy.GetInstance().HaveTimes());
    }

    protected override void OnOpenFunction()
    {
        // The track takes its score at once on opening, and only later changes are animated.
        Ui.Track.OnScoreChanged(tween: false);
        CoinProxy.WhenChanged(GameConstants.CURRENCY_TYPE_HOLY_SUMMON_SCORE, OpenScope, () => Ui.Track.OnScoreChanged(tween: true));

        // The card's end is announced while its buff is still held.
        MSG_HOLY_VIP_SWITCH.Listen(OpenScope, () => OpenScope.After(1, RefreshLocalizationFunction));
        // When the day turns, the refresh reads isFreeDraw again and can swap the countdown for
        // the free draw.
        Ui.FreeIn.CountDown(
            () => TimeHelper.SecondsToNewDay, TimeHelper.GetHaveHourTimeFormat, "秘灵系统文字key29", onEnd: RefreshLocalizationFunction);
        // A view closed in mid-hatch can leave the buttons off and the egg shrunken or tilted.
        Rest();
    }

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Free.Active = Ui.FreeDot.ActiveValue = Draw.isFreeDraw;
        Ui.FreeIn.Active = !Draw.isFreeDraw;
        Ui.Price1.Set(Draw.isFreeDraw ? null : Draw.table.price1);
        Ui.Price10.Set(Draw.table.price10);
        Ui.WishStrip.Active = HolyVipProxy.IsRunning;
        Ui.Wish.Set(HolyRuntime.Current.GetMystic(Draw.wishPieceId));
        Ui.Vip.Alpha = HolyVipProxy.IsRunning ? 1 : InactiveAlpha;
        Ui.SummonVideo.Show(VideoAdId, Localization.Format("广告召唤灵宠按钮文字", VideoSummonCount));
        // Show has just set the button's state; &= can only turn it off, never on.
        Ui.SummonVideo.Interactable &= Ui.Summon1.Interactable;

        // While an egg hatches, the next video is not what the player waits for.
        Ui.SummonVideo.PassThrough = !Ui.Summon1.Interactable;
    }

    private void Summon(bool tenfold)
    {
        if (UIHolySummonResultView.CanAffordOrHelp(tenfold))
        {
            Hatch(tenfold ? Draw.Draw10Pieces() : Draw.Draw1Piece());
        }
    }

    private void Hatch(List<DropResultItem> pieces)
    {
        // The view may have closed while a video played. The pieces are already drawn, so only the
        // show is skipped.
        if (!IsOpen)
        {
            return;
        }

        // Has to precede the refresh, which derives the video button's state from Summon1.
        Ui.Summon1.Interactable = Ui.Summon10.Interactable = false;
        RefreshLocalizationFunction();
        var motion = new Sequence();
        for (var wobble = 1; wobble <= Wobbles; wobble++)
        {
            // The swings are 5, 10 and 15 degrees. The copy is needed because the lambda runs
            // later, when the shared loop variable would already be 4.
            var swing = WobbleDegrees * wobble;
            motion.Call(() => UIManager.GetInstance().PlayOneShot("chest-shake"))
                .Then(Tween.Value(0, 1, (HatchSeconds - BurstSeconds) / Wobbles, share => Wobble(share, swing)));
        }

        // Three wobbles of (3.1 - 0.4) / 3 = 0.9 seconds come first, then the egg shrinks to
        // nothing in the last 0.4.
        motion.Call(Burst).Then(Ui.Egg.TweenScale(0, BurstSeconds).WithEase(Ease.InBack)).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            // Comes before the refresh, so that the video button sees Summon1 interactable again.
            Rest();
            RefreshLocalizationFunction();
            UIManager.GetInstance().Open<UIHolySummonResultView>(new UIHolySummonResultModel(pieces, Summon));
        });
    }

    /// <summary>
    /// Each wobble makes three full swings that fade to zero. At 15 degrees the first peak, at
    /// share 1/12, is 15 × 11/12 = 13.75 degrees.
    /// </summary>
    private void Wobble(float share, float degrees) =>
        Ui.Egg.LocalRotation = degrees * (1 - share) * MathF.Sin(share * Wobbles * MathF.Tau);

    private void Burst()
    {
        Ui.Burst.Play();
        Ui.Rays.Bump(1.5f);
        UIManager.GetInstance().PlayOneShot("chest-open");
    }

    private void Rest()
    {
        Ui.Summon1.Interactable = Ui.Summon10.Interactable = true;
        Ui.Egg.LocalRotation = 0;
        // Brings the egg back after the burst has scaled it to 0.
        Ui.Egg.PopIn(from: 0.5f);
    }
}
