/*
 * Plays the mailbox from both ends: letters go into the backend's MailStore, while MailDataProxy
 * fetches, receives and removes them on the client. Send does the round trip, so the box is up to
 * date when a test goes on. Each payment is measured as the change in Diamonds since a balance
 * taken before the receipt, so a parcel paid twice fails just like one left unpaid. Several tests
 * put server and client out of step, by a lost answer, a receipt made behind the client's back or
 * an expiry, and then look twice.
 */
using Server.Mail;

namespace Game.Tests;

public sealed class MailTests : HomeTest
{
    private static MailDataProxy Box => MailDataProxy.GetInstance();

    [Fact]
    public void CollectAllPaysEveryParcelOnceButNotAVideoOffer_AndDeletingKeepsWhatHoldsGoods()
    {
        var parcel = new Letter("parcel", "A", "B") { Goods = [MailGoods.Currency(1001, 50)], IsRemovedAfterReceive = true };
        Send(parcel, new Letter("film", "C", "D") { Goods = [MailGoods.Currency(1001, 7)], IsAd = true });
        var before = Diamonds;
        Tap("UITopBarView/Head");
        Tap("MailTab");

        Tap("ReceiveAll");
        // Both were paid by the tap, so asking again must add nothing.
        Box.TryReceiveMails(["welcome", "parcel"]);
        // The emptied welcome mail may go; the film still holds its 7 and must stay.
        Box.TryRemoveMails(["welcome", "film"]);
        // The same ID is sent once more; the list at the end shows that it does not come back.
        Send(parcel);

        // 150 is 100 from the welcome mail and 50 from the parcel; the film's 7 would make it 157.
        Assert.Equal(before + 150, Diamonds);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        Tap("ReceiveAll");
        Assert.Contains(Localization.Format("rest_nothing_yet"), Toasts);
        Assert.Equal(["film"], Box.MailData.SortedList.Select(mail => mail.ID));
    }

    [Fact]
    public void OpeningAMailMarksItReadOnTheServer_AndAnExpiredOneIsGone()
    {
        var heard = new List<string>();
        // Listening starts before the letter is sent, so the count covers its arrival as well as
        // its opening.
        Mixer.Current.Started.Add(clip => heard.Add(clip.Name));
        Send(new Letter("note", "mail_film_title", "") { Arguments = ["rank_gift"], Lifetime = TimeSpan.FromHours(1) });
        Views.Open<UIMailDetailView>(new UIMailDetailModel("note"));
        Game.Play(1);
        Assert.Equal(2, heard.Count(name => name == "mail"));
        // The title is a text key, and so is its argument: both must be translated, the second
        // inside the first.
        Assert.Equal("Movie night: Gift", Box.GetMail("note")!.Title);

        Game.Restart();
        Game.Until(() => Box.GetMail("note") != null);
        // The unread mail sorts before the read one, although its ID was there first in either
        // case.
        Assert.Equal([("welcome", false), ("note", true)], Box.MailData.SortedList.Select(mail => (mail.ID, mail.HasRead)));

        Game.Skip(TimeSpan.FromHours(2));
        Game.Until(() => Box.GetMail("note") == null);
    }

    [Fact]
    public void AParcelThatGoesOnReceiptIsStillPaidWhenTheAnswerGetsLost()
    {
        Send(new Letter("parcel", "A", "B") { Goods = [MailGoods.Currency(1001, 50)], IsRemovedAfterReceive = true });
        var before = Diamonds;
        Game.Network.Overrides["mailoperate"] = async server =>
        {
            // The server really carries out the receipt before the client is handed a refusal, so
            // the two now disagree.
            await server();
            return await TestNetwork.Refusal(server);
        };
        Game.Expect("mailoperate");
        Box.TryReceiveMails(["parcel"]);
        Game.Play(1);

        Game.Network.Overrides.Clear();
        // The first look may bring the payment; the second proves that it is not repeated.
        for (var look = 0; look < 2; look++)
        {
            Box.RequestMailData();
            Game.Play(1);
            Assert.Equal((before + 50, false), (Diamonds, Box.HasMail("parcel")));
        }

        Assert.DoesNotContain(Game.Network.Backend.Get<MailStore>().Box(long.Parse(User.UserID)), mail => mail.MailId == "parcel");
    }

    [Fact]
    public void AParcelWhoseReceiptNeverReachedTheSaveIsPaidAtTheNextStart_Once()
    {
        // Without letters this just fetches the box, so the balance is taken with the welcome mail
        // known and unpaid.
        Send();
        var before = Diamonds;
        // Operating on the store directly marks the mail as received there, while the client hears
        // nothing.
        Game.Network.Backend.Get<MailStore>().Operate(long.Parse(User.UserID), RequestMailOperationType.Receive, ["welcome"]);

        for (var start = 0; start < 2; start++)
        {
            Game.Restart();
            Game.Until(() => Box.GetMail("welcome") != null);
            Assert.Equal((before + 100, false), (Diamonds, Box.GetMail("welcome")!.HoldsReward));
        }
    }

    [Fact]
    public void AParcelThatExpiresBeforeThePlayerHearsOfItsReceiptIsStillPaid_Once()
    {
        Send(new Letter("parcel", "A", "B") { Goods = [MailGoods.Currency(1001, 50)], Lifetime = TimeSpan.FromHours(1) });
        var before = Diamonds;
        Game.Network.Backend.Get<MailStore>().Operate(long.Parse(User.UserID), RequestMailOperationType.Receive, ["parcel"]);
        // The lifetime is one hour, so the letter has run out by the time the client asks.
        Game.Skip(TimeSpan.FromHours(2));
        for (var look = 0; look < 2; look++)
        {
            Box.RequestMailData();
            Game.Play(1);
            Assert.Equal((before + 50, false), (Diamonds, Box.HasMail("parcel")));
        }
    }

    [Fact]
    public void AFilmThatWasBegunInTimePaysItsParcel()
    {
        Send(new Letter("film", "A", "B") { Goods = [MailGoods.Currency(1001, 7)], IsAd = true, Lifetime = TimeSpan.FromMinutes(1) });
        var before = Diamonds;
        Game.Until(() => AdSystem.GetInstance().SDKProxy.IsLoaded(), "a video");
        Views.Open<UIMailDetailView>(new UIMailDetailModel("film"));
        Game.Play(1);
        Tap("UIMailDetailView/Watch", "UIVideoPopupView/Video");
        // The letter's whole minute passes while the video runs, and the request after it fetches
        // a list in which the letter has expired.
        Game.Skip(TimeSpan.FromMinutes(1));
        Box.RequestMailData();
        Game.Until(() => !Views.PanelIsOpen<UIToyTheatreView>(), "the end of the video");
        Game.Play(1);

        Assert.Equal(before + 7, Diamonds);
        Box.RequestMailData();
        Game.Play(1);
        Assert.False(Box.HasMail("film"));
    }

    [Theory]
    [InlineData("mailinfo")]
    [InlineData("lordfightrecord")]
    public void AClockThatIsPutBackKeepsNoLettersAway(string api)
    {
        Game.Play(1);
        Game.Host.Clock.UtcNow -= TimeSpan.FromHours(2);
        // Cleared after the clock went back, so just polls made since then count. A due time kept
        // by that clock would lie two hours ahead, far beyond the 35 seconds played.
        Game.Network.Requests.Clear();
        Game.Play(35);
        Assert.Contains(api, Game.Network.Requests);
    }

    private void Send(params Letter[] letters)
    {
        Array.ForEach(letters, letter => Game.Network.Backend.Get<MailStore>().Send(long.Parse(User.UserID), letter));
        Box.RequestMailData();
        Game.Play(1);
    }
}
