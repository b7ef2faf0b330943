/*
 * Restarts the game on the next day and records which views stand between the player and the main
 * view. PopUpsOfTheNextDay does the recording: it dismisses what it meets and returns the names in
 * order. One test compares a rich first day with the seven days after it; the other looks for a
 * single panel after a restart.
 */
using Game.Events.Activities;
using Game.Events.Fair;
using Game.Events.PurchaseEvents;
using Game.Modes.BlocWar;
using Game.Modes.StarryBase;

namespace Game.Tests;

public sealed class LoginTests : HomeTest
{
    private const int MostOnAnOrdinaryDay = 7;

    [Fact]
    public void AReturningPlayerMeetsThePopUpsInTheirOrderAndFewOnceTheyAreNoNews()
    {
        PassLevels(150);
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.PurchaseEvents);
        CheckInProxy.GetInstance().Receive(1);
        Assert.Equal(
            [
                nameof(UIEvaluationScoreView), nameof(UILimitedRolesPackageView),
                nameof(UIActivityPopupView), nameof(UIBlocWarPopUpView), nameof(UIOnHookAwardView), nameof(UICheckInView),
                nameof(UIPassBuyPanel), nameof(UILatestPassView), nameof(UIPopUpPackageView),
                nameof(UIActivityThemeSpecialRolePopUpPackageView), nameof(UIMonsterStompPopUpView), nameof(UIStarryBasePopUpPackageView),
                nameof(UIFirstPurchaseGiftpackageNewView),
            ],
            PopUpsOfTheNextDay());
        // The test itself calls Receive just once, so the second day has to be counted while the
        // next day's pop-ups are met.
        Assert.Equal(2, CheckInProxy.GetInstance().ReceivedDays);

        for (var day = 0; day < 7; day++)
        {
            var met = PopUpsOfTheNextDay();
            Assert.True(met.Count is > 0 and <= MostOnAnOrdinaryDay, $"Day {day}: {string.Join(", ", met)}");
        }
    }

    [Fact]
    public void TheStrengthThatATeamHadBeforeIsNotCelebratedAgain()
    {
        Game.OwnEverything();
        Game.Restart();
        Game.Play(1);
        Assert.False(Views.PanelIsOpen<UIIntensifyFCView>());
    }

    private List<string> PopUpsOfTheNextDay()
    {
        Game.IsGreeted = true;
        Game.Restart(away: TimeSpan.FromDays(1));
        TestGame.PauseFight();
        var met = new List<string>();
        // RunUntil yields true when a pop-up has covered the main view within the limit, so the
        // loop ends at the first wait that stays undisturbed.
        while (Game.Host.RunUntil(() => !Views.IsAtMainViewScene(), 2))
        {
            Game.Play(0.5);
            var view = Views.ActiveViews.Last(view => view.CanBeDismissed);
            met.Add(view.UIName);
            view.Dismiss();
            Game.Play(0.5);
        }

        return met;
    }
}
