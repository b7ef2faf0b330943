/*
 * Describes each exchange between player and server as a Deal: Prepare makes it possible, Do sends
 * it, and Tell puts what came of it into one string. The tests compare these strings before the
 * exchange, after it and after a restart, and differ in what goes wrong in between: a kill, a lost
 * or held answer, or an older database. A second table holds requests whose refusal must leave the
 * balance alone. Choose remembers the rival in _rival across a restart, until _wantsAnother asks
 * for a different one.
 */
using Game.Modes.Arena;
using Game.Modes.BlocWar;
using Game.Modes.Lord;
using Game.Modes.StarryBase;
using Game.Union;
using Server;
using Server.Arena;
using Server.Lord;
using Server.Mail;
using Server.Storage;
using Server.Unions;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>
/// Whatever the player and the server settle with each other is booked once on either side, also when the game is killed between the two,
/// and when the server afterwards goes on from an older copy of its database.
/// </summary>
public sealed class PaidOnceTests : ContestTest
{
    private const int Gears = 1098;

    /// <summary>
    /// The keys are also the names of the test cases, and some tests look up a deal by its name as
    /// a literal, so a renamed key has to be changed there too.
    /// </summary>
    private static readonly Dictionary<string, Deal> Deals = new()
    {
        ["A war fight"] = new(
            "blocWarReport",
            game => game.EnterBanner(nameof(UIBlocWarEntryView), SystemIds.BlocWar),
            _ => BlocWarProxy.GetInstance().BattleResult(score: 30),
            _ =>
            {
                // Tell works in two steps: this asks the server anew, and the function it returns
                // reads the result once the game has played on for a second. Reading blocInfo at
                // once could show the state from before the answer.
                BlocWarProxy.GetInstance().ReqBlocInfo(Assert.True);
                return () => $"{Balance(CURRENCY_TYPE_BLOCWAR_EXP_COIN)} {BlocWarProxy.GetInstance().blocInfo!.Score}";
            }),
        ["A fight against the union's boss"] = new(
            "challengeboss",
            _ => UnionProxy.GetInstance().ReqQuickAddUnion(),
            _ => FightUnionBoss(),
            game => () => $"{Balance(Gears)} {game.Server<UnionHall>().OwnUnion(game.Me)!.Member(game.Me)!.Daily.Damage}"),
        ["A dear drumming"] = new(
            "signinboss",
            _ =>
            {
                Give(UnionBossProxy.VipSignCostID, 500);
                UnionProxy.GetInstance().ReqQuickAddUnion();
            },
            _ => UnionBossProxy.GetInstance().ReqSign(VipSign: true, static _ => { }),
            _ => () => $"{Balance(UnionBossProxy.VipSignCostID)}"),
        ["A donation to the war"] = new(
            "blocWarAddExp",
            game =>
            {
                game.EnterBanner(nameof(UIBlocWarEntryView), SystemIds.BlocWar);
                BlocWarProxy.GetInstance().BattleResult(score: 30);
            },
            _ =>
            {
                // Donates through the view's own button, so what the click handler does is tested
                // along with the request.
                Views.Open<UIBlocWarDevelopView>();
                ((Button)Views.GetPanelView<UIBlocWarDevelopView>().Root!.Require<Widget>("UpgradeBtn")).Clicked.Raise();
            },
            _ =>
            {
                BlocWarProxy.GetInstance().ReqBlocInfo(Assert.True);
                return () => $"{Balance(CURRENCY_TYPE_BLOCWAR_EXP_COIN)} {BlocWarProxy.GetInstance().blocInfo!.Donated}";
            }),
        ["A union of one's own"] = new(
            "createunion",
            _ => Give(CURRENCY_TYPE_BLUE_DIAMOND, 500),
            _ => UnionProxy.GetInstance().ReqCreatUnion("Mine", 1),
            _ =>
            {
                // The name has to come from the server's answer, since the balance alone wouldn't
                // show whether the union exists.
                UnionProxy.GetInstance().ReqUnionInfo(GameRequest.Poll, static _ => { });
                return () => $"{Balance(CURRENCY_TYPE_BLUE_DIAMOND)} {UnionProxy.GetInstance().baseInfo.Name}";
            }),
        ["New rivals in the arena"] = new(
            "pvpfightlist",
            game =>
            {
                game.EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
                // Set before RefreshPrice is read below, so that the currency handed out is the
                // one asked for at this count.
                ArenaProxy.GetInstance().Data.RefreshTimes = 3;
                Give(ArenaProxy.GetInstance().RefreshPrice.Currency, 500);
            },
            game => game.Tap("UIArenaChallengeView/Refresh"),
            _ =>
            {
                Views.Close<UIArenaChallengeView>();
                Views.Open<UIArenaChallengeView>();
                return () => $"{Balance(ArenaProxy.GetInstance().RefreshPrice.Currency)}";
            }),
        ["New players to conquer"] = new(
            "conquerablelist",
            game =>
            {
                game.Unlock(SystemIds.Lord);
                // Uses up the free refreshes, since only a paid one shows in the balance. The loop
                // relies on each call lowering Left.
                while (LordProxy.GetInstance().GetAttackFreeRefreshInfo().Left > 0)
                {
                    LordProxy.GetInstance().AddAttackRefreshCount();
                }

                Give(LordProxy.GetInstance().GetAttackRefreshCost().Currency, 500);
            },
            _ => LordProxy.GetInstance().RenewAttackList(),
            _ => () => $"{Balance(LordProxy.GetInstance().GetAttackRefreshCost().Currency)}"),
        ["A call for help"] = new(
            "seekforhelp",
            game =>
            {
                // The player must first serve a lord, or there is nobody to be helped against.
                ServeALord(game);
                Give(UILordHelpView.Offer.Currency, 500);
            },
            _ => CallForHelp(),
            _ =>
            {
                LordProxy.GetInstance().ReqLordInfo(User.UserID);
                return () => $"{Balance(UILordHelpView.Offer.Currency)}";
            }),
        ["An arena fight"] = new(
            "pvpfight",
            game =>
            {
                game.EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
                game.Tap("Challenge");
                ArenaProxy.GetInstance().Data.FirstLogin = false;
            },
            game => game.Server<ArenaStore>().Visit(game.Me, (ladder, _) =>
            {
                // Rivals already beaten are left out, which matters when the deal is done a second
                // time against somebody else.
                var rivals = ladder.Own.Opponents.Where(rival => !ladder.Own.BeatenAt.ContainsKey(rival));
                ArenaFights.OnClickAttack(new UIArenaPlayerModel(new PvpFightData { Uid = $"{game.Choose(rivals)}" }));
                return 0;
            }),
            game => () => $"{Balance(ArenaProxy.Ticket)} {game.Server<ArenaStore>().Visit(game.Me, (ladder, _) => ladder.Own.Score)}"),
        ["A revenge in the arena"] = new(
            "pvprevenge",
            game =>
            {
                game.EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
                game.Server<ArenaStore>().Visit(game.Me, (ladder, now) =>
                {
                    // Each drawn opponent then gets an attack that cost the player a point, so
                    // there are several defeats to choose from for the revenge.
                    ladder.DrawOpponents(now);
                    ladder.Own.Opponents.ForEach(rival => ladder.Own.Suffer(new ArenaAttack(rival, now, ScoreChange: -1)));
                    return 0;
                });
            },
            game =>
            {
                var (attack, index) = game.Server<ArenaStore>().Visit(game.Me, (ladder, now) =>
                {
                    // Another attack pushes the others down the list.
                    ladder.Own.Suffer(new ArenaAttack(ladder.Own.Opponents[0], now, ScoreChange: 0));
                    ladder.Own.ListedAttacks = ladder.Own.AttackCount;
                    // The attack just added changed the score by 0 and so is no defeat. It only
                    // shifts the positions, and the index returned below is taken from the full
                    // list after that shift.
                    var defeats = ladder.Own.Attacks.FindAll(attack => attack.ScoreChange < 0);
                    var rival = game.Choose(defeats.Select(attack => attack.Attacker));
                    var chosen = defeats.Find(attack => attack.Attacker == rival)!;
                    return (new PvpRecordData { Uid = $"{rival}", RecordTime = chosen.Time }, ladder.Own.Attacks.IndexOf(chosen));
                });
                ArenaFights.Avenge(new UIArenaPlayerModel(attack), index);
            },
            game => () => $"{Balance(ArenaProxy.Ticket)} {game.Server<ArenaStore>().Visit(game.Me, (ladder, _) => ladder.Own.Score)}"),
        ["A fight for a servant"] = new(
            "lordfight",
            game =>
            {
                game.Unlock(SystemIds.Lord);
                LordProxy.GetInstance().Data.FirstLogin = false;
            },
            game =>
            {
                // Only players near by who have no lord yet are candidates, as LordOf gives 0 for
                // them.
                var target = game.Server<LordStore>().Visit(
                    game.Me, (realm, _) => game.Choose(realm.Near(game.Me, other => realm.LordOf(other) == 0)));
                LordProxy.GetInstance().Attack(new() { Uid = $"{target}" }, AttackType.conquer);
            },
            game => () => game.Server<LordStore>().Visit(
                game.Me, (_, own) => $"{LordProxy.GetInstance().CanAttackCount()} {own.Mails.Count}")),
        ["A raid on a star"] = new(
            "robberystar",
            game =>
            {
                game.Sleep(hours: 72);
                game.EnterBanner(nameof(UIStarryBaseEntryView), SystemIds.StarryBase);
                game.Game.UntilState(GAME_STATE_STARRY_BASE);
                StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.Add(RoleProxy.GetInstance().CurrentRoleID);
            },
            _ =>
            {
                var map = StarryBaseSystem.GetInstance();
                UIStarryBaseStarPresenter.Seize_logic(map.GetPlayerInfo_StarID(map.SearchResult(2)[0])!, isDeductCoin: true);
            },
            _ =>
            {
                // The second request is sent from the callback of the first, so the refresh comes
                // after the start data has been answered.
                StarryBaseNetWorkHelper.Request_getseizestartdata(
                    GameRequest.Poll, _ => StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.Poll));
                return () => $"{Balance(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE)}";
            }),
        ["A parcel"] = Parcel(goesOnReceipt: false),
        ["A parcel that goes on receipt"] = Parcel(goesOnReceipt: true),
        ["A lord's report"] = new(
            "lordoperaterecord",
            game =>
            {
                game.Unlock(SystemIds.Lord);
                game.Server<LordStore>().Visit(game.Me, (_, own) =>
                {
                    own.Receive(new LordMailData { CurrencyID = CURRENCY_TYPE_DIAMOND, CurrencyCount = new() { Number = 7 } });
                    return 0;
                });
                // The client has to know of the report before Do can receive it, so the list is
                // asked for here.
                LordProxy.GetInstance().ReqLordMailList();
            },
            _ => LordProxy.GetInstance().ReceiveAllMail(),
            _ => () => $"{Balance(CURRENCY_TYPE_DIAMOND)}"),
    };

    // What the server refuses, while its own record comes to look as if it had done it.
    private static readonly Dictionary<string, Refused> Refusals = new()
    {
        ["A union without a name"] = new(() => CURRENCY_TYPE_BLUE_DIAMOND, _ => { }, _ => Union.ReqCreatUnion("\u3164 \u200B", 1)),
        ["A union under the name of one that then lets the player in"] = new(
            () => CURRENCY_TYPE_BLUE_DIAMOND,
            _ => { },
            game =>
            {
                // Joins a union only to learn its id and name, and leaves it again. Creating one
                // under that name is refused, but then the old union lets the player in, so the
                // server shows a member of a union with just the name asked for. That must not
                // pass for a creation and be charged.
                Union.ReqQuickAddUnion();
                game.Game.Play(1);
                var (id, name) = (Union.baseInfo.Id, Union.baseInfo.Name);
                Union.RequestUnionQuit();
                game.Game.Play(1);
                // While this is refused the client can't look up which union it is in, so the
                // failed creation can still be open when the player joins.
                game.Game.Network.Overrides["getunioninfo"] = TestNetwork.Refusal;
                Union.ReqCreatUnion(name, 1);
                game.Game.Play(1);
                game.Game.Network.Overrides.Clear();
                Union.ReqApplyForUnion(id, static _ => { });
            }),
        ["A name that another officer was first to give"] = new(
            () => CURRENCY_TYPE_BLUE_DIAMOND,
            game =>
            {
                // Creating the union and the first renaming may both cost something. They belong
                // to the preparation, so the balance is noted only after them.
                Union.ReqCreatUnion("Mine", 1);
                game.Game.Play(1);
                Union.SetName("Ours");
            },
            game =>
            {
                // Changes the union on the server as a successful renaming by the player would: it
                // has the name asked for and a count one higher. The request that follows must
                // still cost nothing.
                game.Server<UnionHall>().AsMember(game.Me, (union, _) => (union.Name, union.ModNameCnt) = ("Theirs", union.ModNameCnt + 1));
                Union.SetName("Theirs");
            }),
        ["A dear call for help after a free one whose answer got lost"] = new(
            () => UILordHelpView.Offer.Currency,
            game =>
            {
                ServeALord(game);
                game.Game.Play(1);
                // The server grants the free call but the player never hears of it, and the
                // refused list keeps the client from finding out. The dear call then meets a
                // server that already has a call on record.
                game.Game.Network.Overrides["seekforhelp"] = TestNetwork.LostAnswer;
                game.Game.Network.Overrides["slavelist"] = TestNetwork.Refusal;
                LordProxy.GetInstance().ReqHelp(0, 0, static () => { });
            },
            _ => CallForHelp()),
    };

    /// <summary>
    /// The rival of the last fight, or 0 as long as none has been chosen.
    /// </summary>
    private long _rival;
    /// <summary>
    /// Makes Choose pass over the rival of the last fight.
    /// </summary>
    private bool _wantsAnother;

    public static TheoryData<string> Names => [.. Deals.Keys];

    public static TheoryData<string> RefusalNames => [.. Refusals.Keys];

    private static UnionProxy Union => UnionProxy.GetInstance();

    /// <summary>
    /// The server's stores take the id as a number, while the client keeps it as text.
    /// </summary>
    private long Me => long.Parse(User.UserID);

    [Theory]
    [MemberData(nameof(Names))]
    public void AKillJustWhenTheServerHearsOfItNeitherLosesNorDoublesIt(string name)
    {
        var deal = Deals[name];
        // Arguments are evaluated from left to right, so the deal and the kill are over before
        // Tell looks at the restarted game.
        Assert.Equal(DoAndKill(deal), Tell(deal));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void AnAnswerThatNeverComesIsMadeUpForBeforeTheNextStart(string name)
    {
        var deal = Deals[name];
        var before = Begin(deal);
        // The request is sent but its answer is delayed without end, so the client has to settle
        // the matter without it.
        new HeldAnswers(Game).Delay(deal.Api, double.PositiveInfinity);
        deal.Do(this);
        Game.Play(12);
        // From here on requests are answered again, so the client can find out what became of the
        // deal while it is still running.
        Game.Network.Overrides.Clear();
        Game.Host.TapHastily(Vector2.Zero);
        Game.Play(9);
        var after = Tell(deal);
        // Without a change the comparison after the restart would prove nothing.
        Assert.NotEqual(before, after);

        Game.Restart();
        TestGame.PauseFight();
        Game.Play(5);
        Assert.Equal(after, Tell(deal));
    }

    [Theory]
    [MemberData(nameof(RefusalNames))]
    public void ARefusalCostsNothing(string name)
    {
        PlayAtLevel(145);
        TestGame.PauseFight();
        var (currency, prepare, ask) = Refusals[name];
        // Given before the preparation, which may spend some of it, and before the balance is
        // noted.
        Give(currency(), 500);
        prepare(this);
        Game.Play(2);
        // Lifts what the preparation blocked, so that the request under test reaches the server.
        Game.Network.Overrides.Clear();
        var before = Balance(currency());
        ask(this);
        Game.Play(5);
        Assert.Equal(before, Balance(currency()));
    }

    [Theory]
    [InlineData("An arena fight")]
    [InlineData("A revenge in the arena")]
    [InlineData("A fight for a servant")]
    public void AfterAKillAFightAgainstSomebodyElseIsANewOne(string name)
    {
        var deal = Deals[name];
        var after = DoAndKill(deal);
        // Without this Choose would give the same rival again, and the fight could rightly count
        // as the one before the kill.
        _wantsAnother = true;
        deal.Do(this);
        Game.Play(3);

        // If the new fight were taken for the old one, score and tickets or the counts of attacks
        // and mails would stay as they were.
        Assert.NotEqual(after, Tell(deal));
    }

    /// <summary>
    /// In the first case the server fights but its answer is lost, so the next fight only collects
    /// that result: rivals[0] is fought and one ticket is gone. In the other two the first request
    /// never arrives in time, so rivals[1] is fought, also for one ticket. With isOvertaken the old
    /// request still reaches the server after the new one and must change nothing.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public async Task AFightWithoutAnAnswerStandsInForTheNextOrNeverTakesPlace(bool hasTakenPlace, bool isOvertaken)
    {
        Begin(Deals["An arena fight"]);
        var (answers, tickets) = (Game.Network.Overrides, Balance(ArenaProxy.Ticket));
        var rivals = Server<ArenaStore>().Visit(Me, (ladder, _) => ladder.Own.Opponents.Take(2).ToList());
        var late = new List<Func<Task<HttpResponseMessage>>>();
        // Keeps the client from asking after the lost answer while the first fight is being tried.
        answers["keptanswer"] = TestNetwork.Refusal;
        answers["pvpfight"] = GetLost;
        Fight(rivals[0]);
        // No ticket is taken as long as the client doesn't know how the fight went.
        Assert.Equal(tickets, Balance(ArenaProxy.Ticket));

        answers.Clear();
        if (!hasTakenPlace)
        {
            // With the overrides gone, the client has five seconds to learn that the fight never
            // took place.
            Game.Play(5);
        }

        if (!hasTakenPlace && !isOvertaken)
        {
            answers["pvpfight"] = GetLost;
            Fight(rivals[0]);
            answers.Clear();
            // Both lost requests now reach the server late, the first try and its repetition.
            // Neither may count, hence two requests and no rival fought.
            await Task.WhenAll(late.Select(arrive => arrive()));
            Assert.Equal((2, 0), (late.Count, Fought().Count));
        }

        Fight(rivals[1]);
        Game.UntilState(GAME_STATE_STORY);
        if (isOvertaken)
        {
            await late[0]();
        }

        Assert.Equal(tickets - 1, Balance(ArenaProxy.Ticket));
        Assert.Equal(hasTakenPlace ? [rivals[0]] : [rivals[1]], Fought());

        Task<HttpResponseMessage> GetLost(Func<Task<HttpResponseMessage>> server)
        {
            // Keeps the way to the server, so that the test can let the request arrive later.
            late.Add(server);
            return hasTakenPlace ? TestNetwork.LostAnswer(server) : TestNetwork.Refusal(server);
        }

        void Fight(long rival)
        {
            ArenaFights.OnClickAttack(new UIArenaPlayerModel(new PvpFightData { Uid = $"{rival}" }));
            Game.Play(3);
        }

        // A rival counts as fought when the league holds something other than 0 for him. The
        // result keeps the order of rivals.
        List<long> Fought() => Server<ArenaStore>().Visit(Me, (ladder, _) => rivals.FindAll(rival => ladder.Own.League[rival] != 0));
    }

    [Fact]
    public void AFightIsBookedOnceWhenThePlayerComesBackToTheStreetBeforeItsAnswer()
    {
        var deal = Deals["An arena fight"];
        Begin(deal);
        var (answers, tickets) = (new HeldAnswers(Game), Balance(ArenaProxy.Ticket));
        answers.Hold(deal.Api);
        deal.Do(this);
        Game.Play(1);
        // Runs the steps for entering a level while the answer is still held, so the open fight is
        // met by them before its answer arrives. One ticket in all may go.
        GameSteps.GetInstance().Run(GamePhase.LevelEntered);
        Game.Play(2);
        answers.Release(deal.Api);
        Game.Play(2);
        Assert.Equal(tickets - 1, Balance(ArenaProxy.Ticket));
    }

    [Theory]
    [InlineData("A parcel")]
    [InlineData("A lord's report")]
    public void GoodsThatAnOlderCopyOfTheDatabaseOffersAgainArePaidOnce(string name)
    {
        var deal = Deals[name];
        Begin(deal);
        // Written after the preparation and before the goods are received, so in this copy they
        // are still waiting.
        DatabaseBackup.Write(Server<Database>(), Server<ServerOptions>());
        deal.Do(this);
        Game.Play(1);
        var after = Tell(deal);

        Game.Restart(whileClosed: folder =>
        {
            // Exactly one backup has to be there, or Single throws. The other files that start
            // with the database's name go too, so nothing written since can be applied to the
            // older copy.
            var spare = Directory.GetFiles(folder, "server.db*").Single(file => file.EndsWith(".bak", StringComparison.Ordinal));
            Array.ForEach([.. Directory.GetFiles(folder, "server.db*").Except([spare])], File.Delete);
            File.Move(spare, Path.Combine(folder, "server.db"));
        });
        TestGame.PauseFight();
        Game.Play(5);
        // The old database offers the goods again, and only the player's own save knows that they
        // have been paid.
        deal.Do(this);
        Game.Play(2);
        Assert.Equal(after, Tell(deal));
    }

    [Fact]
    public void TheBookKnowsWhatEarlierSavesHavePaidAndForgetsOnlyWhatNoLongerComesUp()
    {
        // Payments as an earlier save lists them. Init is expected to empty this list and to carry
        // its entries into the book under a name that starts with "mail ".
        var paid = Player.GetInstance().PlayerData.PaidMails;
        (paid["kept"], paid["gone"]) = (true, true);
        MailDataProxy.GetInstance().Init();
        // On each of 61 days "mail kept" comes up once and is refused as already booked, which
        // keeps it in the book. Nobody asks for "mail gone", so by the end it is forgotten and can
        // be booked again.
        for (var day = 0; day <= 60; day++)
        {
            TimeProxy.GetInstance().AddPlayedDays();
            Assert.False(DealBook.TryBook("mail kept"));
            DealBook.Forget();
        }

        Assert.Equal((0, false, true), (paid.Count(), DealBook.TryBook("mail kept"), DealBook.TryBook("mail gone")));
    }

    // One that goes is thrown away by a second request.
    private static Deal Parcel(bool goesOnReceipt) => new(
        "mailoperate",
        game =>
        {
            var goods = MailGoods.Currency(CURRENCY_TYPE_DIAMOND, 50);
            game.Server<MailStore>().Send(
                game.Me, new Letter("parcel", "A", "B") { Goods = [goods], IsRemovedAfterReceive = goesOnReceipt });
            // Lets the client learn of the parcel, which TryReceiveMails then names by its id.
            MailDataProxy.GetInstance().RequestMailData();
        },
        _ => MailDataProxy.GetInstance().TryReceiveMails(["parcel"]),
        _ => () => $"{Balance(CURRENCY_TYPE_DIAMOND)}");

    private static void ServeALord(PaidOnceTests game)
    {
        game.Unlock(SystemIds.Lord);
        game.Server<LordStore>().Visit(game.Me, (realm, _) =>
        {
            // Somebody near by without a lord attacks the player and wins, which makes the player
            // his servant on the server. The request below then tells the client.
            realm.Conclude(realm.Near(game.Me, other => realm.LordOf(other) == 0).First(), game.Me, AttackType.conquer, won: true);
            return 0;
        });
        LordProxy.GetInstance().ReqLordInfo(User.UserID);
    }

    private static void CallForHelp() =>
        LordProxy.GetInstance().ReqHelp(UILordHelpView.Offer.Currency, UILordHelpView.Offer.Count, static () => { });

    private static string SaveIn(string folder) => Path.Combine(folder, "preferences");

    private static string Copy(string folder)
    {
        var copy = Directory.CreateTempSubdirectory("tremor-test-").FullName;
        // Takes only the files directly in the folder, not those in folders below it.
        Array.ForEach(Directory.GetFiles(folder), file => File.Copy(file, Path.Combine(copy, Path.GetFileName(file))));
        return copy;
    }

    private static void FightUnionBoss()
    {
        var bosses = UnionBossProxy.GetInstance();
        var boss = bosses.UnionBossData!.BossConfigID;
        var result = UnionBossProxy.ResultOf(boss, false, OperationData.Create(1, 20), null);
        // The result is sent only once the server has answered the attack. UnionBossData must be
        // loaded by then, which the seconds played after Prepare leave time for.
        bosses.ReqAttackBoss(boss, 0, _ => bosses.SendBattleResult(boss, false, result, static () => { }));
    }

    /// <summary>
    /// The fight is paused before the preparation, so that its earnings don't mix with those of the
    /// deal. The string returned is the state to compare with.
    /// </summary>
    private string Begin(Deal deal)
    {
        PlayAtLevel(145);
        TestGame.PauseFight();
        deal.Prepare(this);
        Game.Play(5);
        return Tell(deal);
    }

    /// <summary>Does it, and has the game go on from what was on the disk when the server heard of it.</summary>
    /// <returns>What either side had of it before the kill.</returns>
    private string DoAndKill(Deal deal)
    {
        var (before, disk) = (Begin(deal), "");
        // Brings everything so far to the disk, so that the copy taken below lacks nothing from
        // before the deal.
        Preferences.Flush();
        Game.Network.Overrides[deal.Api] = server =>
        {
            // Copied before the request is passed on, so the save holds what the client had
            // written when it asked. Uploads are refused from then on, or the server's copy of the
            // save would bring back after the restart what the kill should have lost. If the
            // request is sent more than once, the last copy counts.
            disk = Copy(SaveIn(Device.Current.DataFolder));
            Game.Network.Overrides["saverecord"] = TestNetwork.Refusal;
            return server();
        };
        deal.Do(this);
        Game.Play(3);
        Game.Network.Overrides.Clear();
        var after = Tell(deal);
        Assert.NotEqual(before, after);

        Game.Restart(whileClosed: folder =>
        {
            // The save with the outcome in it gives way to the copy, while the server's database
            // keeps what it has booked.
            Directory.Delete(SaveIn(folder), recursive: true);
            Directory.Move(disk, SaveIn(folder));
        });
        TestGame.PauseFight();
        Game.Play(5);
        return after;
    }

    /// <summary>
    /// The first call takes the first rival and later ones return the same, whatever the list
    /// holds. With _wantsAnother and 7 as the last rival, a list of 7 and 9 gives 9. First throws
    /// if nobody else is left.
    /// </summary>
    private long Choose(IEnumerable<long> rivals) =>
        _rival = _wantsAnother || _rival == 0 ? rivals.First(rival => rival != _rival) : _rival;

    private string Tell(Deal deal)
    {
        // The second between the two calls lets the requests sent by the first be answered.
        var tell = deal.Tell(this);
        Game.Play(1);
        return tell();
    }

    private T Server<T>() where T : notnull => Game.Network.Backend.Get<T>();

    /// <param name="Api">What the server is asked.</param>
    /// <param name="Prepare">Makes it possible.</param>
    /// <param name="Do">Does it.</param>
    /// <param name="Tell">Looks at what either side has of it.</param>
    private sealed record Deal(string Api, Action<PaidOnceTests> Prepare, Action<PaidOnceTests> Do, Func<PaidOnceTests, Func<string>> Tell);

    /// <param name="Currency">What it would be paid in.</param>
    /// <param name="Prepare">Comes before, and may cost something.</param>
    /// <param name="Ask">Asks for what is refused.</param>
    private sealed record Refused(Func<int> Currency, Action<PaidOnceTests> Prepare, Action<PaidOnceTests> Ask);
}
