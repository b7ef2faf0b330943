/*
 * Tests the lord mode from the client against a test backend. Some tests tap through the views,
 * others call requests on LordProxy and play a few seconds until the answer is in. LordStore.Visit
 * changes what the server knows about the player, while Network.Overrides replaces the answer to a
 * named request until it is cleared. Many cases are about payment: a lost answer, a refusal or a
 * restart must neither pay twice nor charge twice.
 */
using Game.Modes.Lord;
using Server.Lord;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class LordTests : ContestTest
{
    private static LordProxy Lord => LordProxy.GetInstance();

    [Fact]
    public void ARescueCostsAnAttackAndLeadsBackToTheCallsForHelp()
    {
        EnterBanner(nameof(UIIAmKingEntryView), SystemIds.Lord);
        Tap("Rescue", "Act", "Save");
        SkipReplay();
        LeaveReplay();

        Assert.True(Views.PanelIsOpen<UILordMainView>() && Views.PanelIsOpen<UILordHelpListView>());
        Assert.Equal("4/5", Game.TextOf("Attacks"));
        Assert.Contains(Lord.LordMailList, mail => mail.LordOperateType == LordOperation.Rescue);
    }

    [Fact]
    public void ASlaveBringsGoldThatIsTakenOnceAndCanBeLetGo()
    {
        ConquerSomebody();
        // An hour and a half away gives the slave time to earn the gold that is collected below.
        Restart(hoursAway: 1.5);
        Assert.Equal(0.05f, Lord.GetSlaveAddItemPercent());

        EnterBanner(nameof(UIIAmKingEntryView), SystemIds.Lord);
        var gold = Balance(CURRENCY_TYPE_GOLD);
        // The first attempt is refused by the server, and then no gold may be paid. The same
        // button has to work once the override is gone.
        Game.Network.Overrides["lordoperaterecord"] = TestNetwork.Refusal;
        Game.Expect("lordoperaterecord");
        Tap("UILordMainView/Mail", "ReceiveAll");
        Assert.Equal(gold, Balance(CURRENCY_TYPE_GOLD));
        Game.Network.Overrides.Clear();
        Tap("ReceiveAll");
        Assert.True(Balance(CURRENCY_TYPE_GOLD) > gold);

        Restart(hoursAway: 0);
        Game.Play(3);
        // The restart shows that the receipts were kept: both reports are still listed, but
        // nothing is left to collect.
        Assert.Equal((2, false), (Lord.LordMailList.Count, Lord.MailRed()));
        Lord.ReqFree(Lord.LordSlaveInfo!.SlaveInfo[0].Uid);
        Game.Play(3);
        Assert.Equal(0, Lord.SlaveCount);
    }

    [Fact]
    public void AnAttachmentWhoseReceiptTheSaveMissedIsPaidOnce()
    {
        Unlock(SystemIds.Lord);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Game.Network.Backend.Get<LordStore>().Visit(long.Parse(User.UserID), (_, own) =>
        {
            // The server already holds this attachment as received although the player never got
            // the 7 diamonds, just as when a save misses a receipt.
            own.Receive(new LordMailData { CurrencyID = CURRENCY_TYPE_DIAMOND, CurrencyCount = new() { Number = 7 }, Received = true });
            return 0;
        });

        // The first start pays the 7 diamonds, and the second must leave the balance there.
        for (var start = 0; start < 2; start++)
        {
            Restart(hoursAway: 0);
            Game.Play(3);
            Assert.Equal(diamonds + 7, Balance(CURRENCY_TYPE_DIAMOND));
        }
    }

    [Fact]
    public void AReportThatIsWrittenAfterTheClockWasPutBackArrives()
    {
        Unlock(SystemIds.Lord);
        // The second report is written two hours earlier by the clock than the first, so a fetch
        // that asks only for later times would miss it.
        foreach (var hours in new[] { 0, -2 })
        {
            Game.Host.Clock.UtcNow += TimeSpan.FromHours(hours);
            Game.Network.Backend.Get<LordStore>().Visit(long.Parse(User.UserID), (_, own) =>
            {
                own.Receive(new LordMailData { AttackName = $"{hours}" });
                return 0;
            });
            // No request is made here: the time played has to be long enough for the game to fetch
            // the reports by itself.
            Game.Play(35);
            Assert.Contains(Lord.LordMailList, mail => mail.AttackName == $"{hours}");
        }
    }

    [Fact]
    public void AFetchRenewsAKnownReportAndTakesNoReceiptBack()
    {
        // Both answers carry the same mail id. The second changes the name and leaves out
        // Received, so the name must be renewed while the receipt stays.
        foreach (var report in new[] { "'AttackName':'Biscuit','Received':true", "'AttackName':'Hugo'" })
        {
            Game.Network.Overrides["lordfightrecord"] = TestNetwork.Reply($"{{'Record':[{{'MailId':'1',{report}}}]}}");
            Lord.ReqLordMailList();
            Game.Play(1);
        }

        Assert.Equal(("Hugo", true), (Lord.LordMailList.Single().AttackName, Lord.LordMailList[0].Received));
    }

    [Fact]
    public void AttacksGrowBackWhileAwayAndAreAllThereOnANewDay()
    {
        // Six attacks are spent where five exist, and the count must stop at 5.
        for (var i = 0; i < 6; i++)
        {
            Lord.ModifyAttackTimes(1);
        }

        // CanAttackCount gives the attacks already spent, not those left: 5 here goes with
        // CanAttack being false, and 0 below means that all are back.
        Assert.Equal((5, false), (Lord.CanAttackCount(), Lord.CanAttack()));
        // A stamp thirty days ahead must not make the player wait that long: the next attack is
        // still due within three hours, 10800 seconds.
        Lord.Data.AddAttackCountStemp += 30 * TimeHelper.SecondsPerDay;
        Game.Play(2);
        Assert.InRange(Lord.SecondsToNextAttack!.Value, 10700, 10800);

        Restart(hoursAway: 7);
        Game.Play(2);
        // Seven hours hold two full spans of three hours, so 5 spent become 3. The hour left over
        // counts towards the next one, which leaves about 7200 seconds.
        Assert.Equal(3, Lord.CanAttackCount());
        Assert.InRange(Lord.SecondsToNextAttack!.Value, 7100, 7200);

        Restart(hoursAway: 5.5);
        // Growth alone would give back two in these 5.5 hours plus the hour carried over, and
        // leave 1 spent. The 0 comes from the new day, and with nothing to regain there is no next
        // time.
        Assert.Equal((0, null), (Lord.CanAttackCount(), Lord.SecondsToNextAttack));
    }

    [Fact]
    public void AttacksComeBackAtMidnightWhileTheGameIsOpen()
    {
        Game.Skip(TimeSpan.FromSeconds(TimeHelper.SecondsToNewDay - 10));
        Game.Play(1);
        // Spent after the skip and still before midnight, so only the change of day can bring the
        // attacks back.
        Lord.ModifyAttackTimes(LordProxy.GetMaxAttackCount());
        Assert.False(Lord.CanAttack());

        Game.Skip(TimeSpan.FromSeconds(10));
        Game.Play(1.5);
        Assert.Equal((true, null), (Lord.CanAttack(), Lord.SecondsToNextAttack));
    }

    [Fact]
    public void AnOfferIsPaidOnceEvenIfTheAnswerToTheCallGetsLost()
    {
        Unlock(SystemIds.Lord);
        Game.Play(1);
        var me = long.Parse(User.UserID);
        // Gives the player a lord on the server, the first robot found nearby, so that there is
        // someone to call for help against.
        Game.Network.Backend.Get<LordStore>().Visit(me, (realm, own) => own.LordId = realm.Near(me, realm.IsRobot).First());
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_DIAMOND, 100, CurrencyObtainPass.领主);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Game.Network.Overrides["seekforhelp"] = async server =>
        {
            // The server carries out the call first and only its answer is lost. With slavelist
            // refused too, the client cannot learn that the offer arrived.
            await server();
            return await TestNetwork.Refusal(server);
        };
        Game.Network.Overrides["slavelist"] = TestNetwork.Refusal;
        Game.Expect("seekforhelp");
        Game.Expect("slavelist");
        var sent = 0;
        for (var call = 0; call < 2; call++)
        {
            Lord.ReqHelp(UILordHelpView.Offer.Currency, UILordHelpView.Offer.Count, () => sent++);
            Game.Play(2);
            // Cleared after the first round, so the second call gets through. Together they must
            // report success once and cost one offer.
            Game.Network.Overrides.Clear();
        }

        Lord.ReqLordInfo(User.UserID);
        Game.Play(2);

        Assert.Equal((1, diamonds - UILordHelpView.Offer.Count), (sent, Balance(CURRENCY_TYPE_DIAMOND)));
        Assert.True(Lord.LordSlaveInfo!.SelfInfo.SendHelpTime > 0);
    }

    [Fact]
    public void AFreeCallCostsNothingAfterAnOfferThatNeverArrived()
    {
        Unlock(SystemIds.Lord);
        Game.Play(1);
        var me = long.Parse(User.UserID);
        Game.Network.Backend.Get<LordStore>().Visit(me, (realm, own) => own.LordId = realm.Near(me, realm.IsRobot).First());
        Give(CURRENCY_TYPE_DIAMOND, 100);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        // Unlike a lost answer, this refusal never runs the server's part, so the offer does not
        // exist there and must never be charged.
        Game.Network.Overrides["seekforhelp"] = Game.Network.Overrides["slavelist"] = TestNetwork.Refusal;
        Game.Expect("seekforhelp");
        Game.Expect("slavelist");
        Lord.ReqHelp(UILordHelpView.Offer.Currency, UILordHelpView.Offer.Count, () => Assert.Fail("Nobody has heard it."));
        Game.Play(2);
        Game.Network.Overrides.Clear();

        var isSent = false;
        Lord.ReqHelp(0, 0, () => isSent = true);
        Game.Play(1);
        // Fetches the relation again, so that a late charge for the lost offer would show in the
        // balance.
        Lord.ReqLordInfo(User.UserID);
        Game.Play(1);

        Assert.Equal((true, diamonds), (isSent, Balance(CURRENCY_TYPE_DIAMOND)));
    }

    [Fact]
    public void ARelationWithoutLooksIsFilledIn()
    {
        // The answer leaves out the player's own id, the lord's id and name in SelfInfo, and the
        // slave's lord. They have to be filled in from the logged-in user and from LordInfo.
        Game.Network.Overrides["slavelist"] = TestNetwork.Reply(
            """{"Result":10000,"SelfInfo":{"Love":2},"LordInfo":{"Uid":"7","NickName":"Biscuit"},"SlaveInfo":[{"Uid":"8"}]}""");
        Lord.ReqLordInfo(User.UserID);
        Game.Play(1);

        var relation = Lord.LordSlaveInfo!;
        Assert.Equal((User.UserID, "7", "Biscuit"), (relation.SelfInfo.Uid, relation.SelfInfo.LordUid, relation.SelfInfo.LordName));
        Assert.Equal(User.UserID, relation.SlaveInfo[0].LordUid);
    }

    [Fact]
    public void AnotherPlayersInfoLeadsToTheirRelation()
    {
        Unlock(SystemIds.Lord);
        PvpPlayerInfo.Request($"{Game.Network.Backend.Get<Server.Robots.RobotRoster>().All[0].UserId}", RankType.STAGE);
        Game.Play(1);
        Tap("Lord");
        Assert.True(Views.PanelIsOpen<UILordPlayerInfoView>());
    }

    /// <summary>
    /// The same won fight is told by a different template to the attacker, the target and the lord
    /// named in BeAttackUid. A reader with no part in it gets 0, and the kind of operation matters
    /// too: the target reads 106 after a conquest but 113 after a rescue.
    /// </summary>
    [Theory]
    [InlineData(LordOperation.Conquest, "actor", 104)]
    [InlineData(LordOperation.Conquest, "target", 106)]
    [InlineData(LordOperation.Conquest, "lord", 114)]
    [InlineData(LordOperation.Conquest, "stranger", 0)]
    [InlineData(LordOperation.Rescue, "target", 113)]
    public void AReportReadsDifferentlyFromEachSide(LordOperation operation, string reader, int template)
    {
        var mail = new LordMailData { AttackUid = "actor", TargetUid = "target", BeAttackUid = "lord" };
        (mail.LordOperateType, mail.FightResult) = (operation, true);
        Assert.Equal(template, LordMailTable.Choose(mail, reader).ID);
    }
}
