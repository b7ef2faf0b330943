using Protocol;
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
        Box.TryReceiveMails(["welcome", "parcel"]);
        Box.TryRemoveMails(["welcome", "film"]);
        Send(parcel);

        Assert.Equal(before + 150, Diamonds);
        Assert.Equal(["film"], Box.SortedMails.Select(mail => mail.ID));
    }

    [Fact]
    public void OpeningAMailMarksItReadOnTheServer_AndAnExpiredOneIsGone()
    {
        Send(new Letter("note", "rank_ends_in", "") { Arguments = ["rank_gift"], Lifetime = TimeSpan.FromHours(1) });
        Views.Open<UIMailDetailView>(new UIMailDetailModel("note"));
        Game.Play(1);
        Assert.Equal("Ends in Gift", Box.GetMail("note")!.Title);

        Game.Restart();
        Game.Until(() => Box.GetMail("note") != null);
        Assert.Equal([("welcome", false), ("note", true)], Box.SortedMails.Select(mail => (mail.ID, mail.HasRead)));

        Game.Skip(TimeSpan.FromHours(2));
        Game.Until(() => Box.GetMail("note") == null);
    }

    [Fact]
    public void AParcelWhoseReceiptNeverReachedTheSaveIsPaidAtTheNextStart_Once()
    {
        Send();
        var before = Diamonds;
        Game.Network.Backend.Get<MailStore>().Operate(long.Parse(User.UserID), RequestMailOperationType.Receive, ["welcome"]);

        for (var start = 0; start < 2; start++)
        {
            Game.Restart();
            Game.Until(() => Box.GetMail("welcome") != null);
            Assert.Equal((before + 100, false), (Diamonds, Box.GetMail("welcome")!.HoldsReward));
        }
    }

    private void Send(params Letter[] letters)
    {
        Array.ForEach(letters, letter => Game.Network.Backend.Get<MailStore>().Send(long.Parse(User.UserID), letter));
        Box.RequestMailData();
        Game.Play(1);
    }
}
