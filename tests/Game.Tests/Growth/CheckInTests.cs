/*
 * Covers the daily check-in gifts and the rating prompt, both of which depend on calendar time.
 * The tests move the clock with Sleep, SetClockOff and Restart, let the panels open or open them
 * directly, and then read the saved counters. Unmuting the StoryTeller comes first where a panel
 * has to appear by itself.
 */
namespace Game.Tests;

public sealed class CheckInTests : GrowthTest
{
    [Fact]
    public void EachDayOfPlayGrantsOneGiftHoweverLongThePlayerWasAway()
    {
        StoryTeller.GetInstance().IsMuted = false;
        var diamonds = Balance(GameConstants.CURRENCY_TYPE_DIAMOND);
        Unlock(SystemIds.CheckIn);
        Game.Until(Views.PanelIsOpen<UICheckInView>);
        Views.Close<UICheckInView>();
        Game.Play(1);
        Tap(nameof(UICheckInEntryView));
        // Day 1 was already granted along the way, so asking again yields null and the 300
        // diamonds are counted once.
        Assert.Null(CheckInProxy.GetInstance().Receive(1));
        Assert.Equal((1, diamonds + 300), (CheckInProxy.GetInstance().ReceivedDays, Balance(GameConstants.CURRENCY_TYPE_DIAMOND)));

        Views.Close<UICheckInView>();
        Sleep(5 * 24);
        Game.Until(Views.PanelIsOpen<UICheckInView>);
        Assert.Equal(2, CheckInProxy.GetInstance().ReceivedDays);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLastGiftIsAHeroOrHisPiecesAsTheScreenSays(bool isOwned)
    {
        const int Pamba = 112;
        var heroes = RoleProxy.GetInstance();
        if (isOwned)
        {
            heroes.AddOneRole(Pamba, notify: false);
        }

        CheckInProxy.GetInstance().Data.ReceivedDays = CheckInProxy.Days - 1;
        // Opened without a day, the view just shows the gift. Opened below with the last day, it
        // grants it, so the promise has to be read in between.
        Views.Open<UICheckInView>(new UICheckInModel { ignorePopupQueue = true });
        Game.Play(1);
        var promised = Views.GetPanelView<UICheckInView>().Ui.LastGift.Item!;
        Assert.Equal(isOwned ? DropContentItemType.RolePiece : DropContentItemType.Role, promised.Type);
        Views.Close<UICheckInView>();

        Views.Open<UICheckInView>(new UICheckInModel(CheckInProxy.Days) { ignorePopupQueue = true });
        Game.Until(isOwned ? Views.PanelIsOpen<UIInfoDropRewardView> : Views.PanelIsOpen<UIRoleObtainedView>);
        Assert.Equal((true, isOwned ? promised.Count32 : 0), (heroes.IsOwnThisRole(Pamba), heroes.GetRolePiece(Pamba)));
    }

    [Fact]
    public void ADayThatAWrongClockHasSpentOffersNothingMoreAtALogin()
    {
        const int Granted = 2;
        Unlock(SystemIds.CheckIn);
        CheckInProxy.GetInstance().Receive(1);
        // The clock peaks at day 10, falls back to day 1 and sleeps on to day 9. The restart then
        // lands on day 10, which the wrong clock had already reached, so no third gift may be on
        // offer.
        SetClockOff(10 * 24);
        SetClockOff(-9 * 24);
        Sleep(8 * 24);
        Game.Play(1);
        CheckInProxy.GetInstance().Receive(2);
        Restart(hoursAway: 24);
        Assert.Equal((2, Granted), (CheckInProxy.GetInstance().ReceivedDays, CheckInProxy.GetInstance().Data.ReceivedState));
    }

    [Fact]
    public void TheRatingPromptTakesTheLastStarTappedAndReturnsAfterItsRest()
    {
        StoryTeller.GetInstance().IsMuted = false;
        Sleep(1);
        Unlock(SystemIds.AppRating);
        Game.Until(Views.PanelIsOpen<UIEvaluationScoreView>);
        Game.Play(1);
        Tap("Star4", "Star3", "Confirm");
        Assert.Equal((1, 3), (Player.GetInstance().EveluationScore_PopupTimes, Player.GetInstance().EvaluationScore_LastStarNum));

        // 335 hours are one short of fourteen days and the prompt stays away; two more hours pass
        // that mark.
        Sleep(335);
        Game.Play(2);
        Assert.False(Views.PanelIsOpen<UIEvaluationScoreView>());
        Sleep(2);
        Game.Until(Views.PanelIsOpen<UIEvaluationScoreView>);
    }
}
