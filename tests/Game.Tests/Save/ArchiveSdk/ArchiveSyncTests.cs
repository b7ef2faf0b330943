/*
 * Checks how the archive SDK brings logged changes to the service and answers reads when the
 * connection is refused, silent, garbled, lost or taken over. A change goes into the log first, is
 * sent in a batch and leaves the log when the service acknowledges it, so an empty log means that
 * everything arrived. Tests set Service.Answer or Service.Refusal, wait with Until, and compare
 * the recorded requests and queries. Time is moved by the host's clock, so long delays pass
 * without real waiting.
 */
using com.archive.pb;
using Row = com.archive.pb.Row;

namespace Game.Tests;

public sealed class ArchiveSyncTests : ArchiveSdkTest, IKWDKickOutListener, IWebSocketActionListener
{
    /// <summary>
    /// Both listener interfaces write into this one list, and the exit callbacks do too, so its
    /// order is the order in which things were heard.
    /// </summary>
    private readonly List<string> _events = [];

    /// <summary>
    /// Gives one string for each request with its keys joined by spaces, so a batch of one row and
    /// a read of one root look alike.
    /// </summary>
    private IEnumerable<string> Batches => Service.Requests.Select(request => string.Join(' ', request.row.Select(row => row.key)));

    void IKWDKickOutListener.OnUseAlreadyLogin() => _events.Add("elsewhere");

    void IKWDKickOutListener.OnKickOut() => _events.Add("out");

    void IWebSocketActionListener.OnOpen() => _events.Add("open");

    void IWebSocketActionListener.OnMessageReceived(string message) => _events.Add(message);

    void IWebSocketActionListener.OnClosed(int code, string message) => _events.Add(message);

    void IWebSocketActionListener.OnError(int code, string ex) => _events.Add(ex);

    [Fact]
    public void ChangesWaitOfflineAndGoOutInBatchesOfFifty()
    {
        Service.Refusal = 503;
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: false);
        KWDArchiveSDK.AddOrUpdateArchive([.. Enumerable.Range(0, 120).Select(i => new KWDArchiveItem($"p{i}", i))]);
        Until(() => Service.Queries.Count > 0, "an attempt");
        // All 120 changes are in the log before the first connection is allowed, so the sizes 50,
        // 50 and 20 do not depend on timing.
        Service.Refusal = 0;

        Until(() => Service.Requests.Count == 3 && Rows().Count == 0, "three batches");

        Assert.Equal([50, 50, 20], Service.Requests.Select(request => request.row.Count));
        Assert.Equal(
            Enumerable.Range(0, 120).Select(i => $"p{i}"), Service.Requests.SelectMany(request => request.row).Select(row => row.key));
    }

    [Fact]
    public void ChangesOfTheLastMomentAreInTheLogWhenTheGameHasQuit()
    {
        Service.Refusal = 503;
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: false);
        KWDArchiveSDK.AddOrUpdateArchive([.. Enumerable.Range(0, 120).Select(i => new KWDArchiveItem($"p{i}", i))]);

        // No frame runs between the changes and the quit, so quitting itself must write whatever
        // has not reached the log yet.
        Stage.Quit();

        var count = 0;
        new KWDDBStorage().QueryArchiveLogNumber("ann", found => count = found);
        Assert.Equal(120, count);
    }

    [Fact]
    public void ANewerChangeSupersedesOlderOnesAtItsPathAndBelow()
    {
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: false);
        Add("a.b", 1);
        Add("a", "x");
        Add("a.c", true);
        KWDArchiveSDK.DeleteArchive("d");
        Add("d", new { Gold = 5 });
        Add("ab", 1.5);
        KWDArchiveSDK.DeleteArchive(["", "e"]);

        Until(() => Service.Requests.Count > 0 && Rows().Count == 0, "the batch");

        // Setting a drops the earlier a.b below it, but a.c came later and stays. The deletion of
        // d gives way to its new value. The key ab is not below a, because only a dot starts a
        // lower level, and the empty path is ignored.
        Assert.Equal(
            [
                new Row { key = "a", data = "x", type = OperateType.SAVE },
                new Row { key = "a.c", data = "True", type = OperateType.SAVE, dataType = DataType.Boolean },
                new Row { key = "d", data = """{"Gold":5}""", type = OperateType.SAVE, dataType = DataType.Object },
                new Row { key = "ab", data = "1.5", type = OperateType.SAVE, dataType = DataType.Float },
                new Row { key = "e", type = OperateType.DELETE, dataType = DataType.Object },
            ],
            Assert.Single(Service.Requests).row);
    }

    [Fact]
    public void ARefusedBatchGoesOutAgainAtTheNextTickWithTheCountOfFailures()
    {
        // Counts 0 and 1 are refused and 2 is accepted, so a goes out three times. The count is
        // back at 0 for b, as the last assertion shows.
        Service.Answer = request => ScriptedArchiveService.Reply(request, code: request.failCount < 2 ? "1" : "0");
        Connect();
        Add("a", 1);
        Until(() => Service.Requests.Count == 1, "the first attempt");
        // These 0.2 seconds are shorter than the wait for the next tick, so a repeat seen here
        // would have been sent at once.
        Settle();
        Assert.Single(Service.Requests);

        Until(() => Rows().Count == 0, "the acknowledgement");
        Add("b", 1);
        Until(() => Service.Requests.Count == 4, "the next batch");

        Assert.Equal([0L, 1, 2, 0], Service.Requests.Select(request => request.failCount));
        Assert.Equal(["a", "a", "a", "b"], Batches);
    }

    [Fact]
    public void ASilentServiceOrAGarbledReplyHoldsNothingUpForGood()
    {
        // A null answer means that the service receives the request and says nothing.
        Service.Answer = _ => null;
        Connect();
        var reader = new Reader();
        Add("a", 1);
        Until(() => Service.Requests.Count == 1, "the batch");
        KWDArchiveSDK.GetArchive(["a"], reader);
        Until(() => Service.Requests.Count == 2, "the read");
        // After 31 seconds the unanswered read fails with WebSocketError and the batch is sent
        // again, which makes the third request.
        Host.Skip(TimeSpan.FromSeconds(31));
        Until(() => Service.Requests.Count == 3, "another attempt");
        KWDArchiveSDK.GetArchive(["a"], reader);
        Until(() => Service.Requests.Count == 4, "another read");
        // Set before the garbled frame, so the next attempt at the batch is acknowledged. The
        // frame itself ends the second read with UnknownError.
        Service.Answer = request => ScriptedArchiveService.Reply(request);

        Service.SendFrame([1, 2, 3]);
        Until(() => Rows().Count == 0, "the acknowledgement");

        Assert.Equal(["WebSocketError", "UnknownError"], reader.Answers);
    }

    [Fact]
    public void EveryReadIsAnsweredOnceWhateverHappensMeanwhile()
    {
        var (first, second, late) = (new Reader(), new Reader(), new Reader());
        Service.Answer = _ => null;
        Connect();
        KWDArchiveSDK.GetArchive(["a", "b", "no.root", ""], first);
        KWDArchiveSDK.GetArchive(["c"], second);
        Until(() => Service.Requests.Count == 2, "both reads");
        var asked = Service.Requests.ToArray();
        // The second read is answered first and with an error, which shows that replies are
        // matched to their requests and not to the order of asking.
        Service.Send(ScriptedArchiveService.Reply(asked[1], code: "1"));
        Service.Send(ScriptedArchiveService.Reply(asked[0], data: """{"a":{"at":"2026-03-04T10:00:00Z","n":1.50}}"""));
        Until(() => first.Answers.Count > 0, "the reply");

        KWDArchiveSDK.GetArchive(["a"], late);
        Until(() => Service.Requests.Count == 3, "the late read");
        KWDArchiveSDK.ExitArchive(() => _events.Add("closed"));
        // A minute is long enough for the timeout of the read that the exit has already answered.
        // It must not be answered a second time.
        Host.Advance(60);
        Settle();

        // Of four paths two are asked for, since a path with a dot and an empty one are dropped.
        // The root b is not in the reply and comes back empty. The date and 1.50 stay as they were
        // sent, so the text is not parsed and rewritten.
        Assert.Equal(["""a={"at":"2026-03-04T10:00:00Z","n":1.50} b="""], first.Answers);
        Assert.Equal(["ServerError"], second.Answers);
        Assert.Equal(["WebSocketClose"], late.Answers);
        Assert.Equal(["closed"], _events);
        Assert.Equal(["a b", "c", "a"], Batches);
    }

    [Fact]
    public void ALostConnectionComesBackAfterFiveSecondsAndForcesNobodyOut()
    {
        Service.Refusal = ArchiveService.UserIsElsewhere;
        KWDArchiveSDK.Init("a b", "phone+", Service.Url + "?", isDebug: false);
        KWDArchiveSDK.SetKwdKickOffListener(this);
        Until(() => _events.Count > 0, "the refusal");
        // A user who is active elsewhere is not tried again by a timer, so there is still one
        // query after 20 seconds.
        Host.Advance(20);
        Settle();
        Assert.Single(Service.Queries);

        Service.Refusal = 0;
        KWDArchiveSDK.TickOutOtherDevicesUser();
        Until(() => SendState.WsConnectSuccess, "the take-over");
        var reader = new Reader();
        Service.Answer = _ => null;
        KWDArchiveSDK.GetArchive(["a"], reader);
        Until(() => Service.Requests.Count == 1, "the read");
        Service.Close("maintenance");
        Until(() => !SendState.WsConnectSuccess, "the loss");
        // With the 0.2 seconds of Settle this comes to about 4.9, just under the five after which
        // the connection is tried again.
        Host.Advance(4.7);
        Settle();
        Assert.Equal(2, Service.Queries.Count);
        Until(() => SendState.WsConnectSuccess, "the new connection");

        // The notice comes before the close, so this loss is taken as being put out and is not
        // followed by a new attempt.
        Service.Send(new Response { type = OperateType.OUT });
        Service.Close("out");
        Until(() => !SendState.WsConnectSuccess, "the end");
        Host.Advance(20);
        Settle();

        // The take-over alone uses force. The automatic reconnection after it does not, or two
        // devices could go on putting each other out.
        Assert.Equal(["False", "True", "False"], Service.Queries.Select(query => query["is_force"].ToString()));
        // The space and the plus sign survive only if the values are escaped, as a bare plus is
        // read as a space in a query.
        Assert.All(Service.Queries, query => Assert.Equal(("a b", "phone+"), (query["id"].ToString(), query["device_id"].ToString())));
        Assert.DoesNotContain(Service.Queries, query => query.Any(member => member.Value == AppConfig.UniSdkToken));
        Assert.Equal(["elsewhere", "out"], _events);
        Assert.Equal(["WebSocketClose"], reader.Answers);
    }

    [Fact]
    public void AfterTheExitAndForTheNextUserNothingMixes()
    {
        // With no acknowledgements each user's rows stay in the log, where the end of the test can
        // compare them.
        Service.Answer = _ => null;
        var late = new Reader();
        Connect();
        KWDArchiveSDK.StartListenModelValueChange();
        ModelDataObserver.GetSingleton().Update("model.Gold", "Int32", KwdModelConstant.MODEL_DATA_UPDATE, "1", "2");
        Until(() => Service.Requests.Count == 1, "the batch");
        KWDArchiveSDK.ExitArchive(() => { });
        // A second exit finds nothing to close but must still call back, or a caller waiting for
        // it would hang.
        KWDArchiveSDK.ExitArchive(() => _events.Add("closed again"));
        KWDArchiveSDK.GetArchive(["a"], late);
        Add("lost", 1);
        KWDArchiveSDK.StartListenModelValueChange();
        ModelDataObserver.GetSingleton().Update("model.Gold", "Int32", KwdModelConstant.MODEL_DATA_UPDATE, "2", "3");

        Connect("bob");
        Add("bobs", 1);
        Until(() => Service.Requests.Count == 2, "bob's batch");
        // Only the configured id changes and bob's connection stays. Carl's change is logged under
        // his name and must not go out with bob's batch.
        AppConfig.UserId = "carl";
        Add("carls", 1);
        Host.Skip(TimeSpan.FromSeconds(40));
        Until(() => Service.Requests.Count == 3, "bob's batch again");
        // Ann's change from before her exit is still in the log and is sent now. What she changed
        // after the exit was never logged.
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: false);
        Until(() => Service.Requests.Count == 4, "ann's batch");

        Assert.Equal(["model.Gold", "bobs", "bobs", "model.Gold"], Batches);
        Assert.Equal(["ann model.Gold", "bob bobs", "carl carls"], Rows().Select(row => $"{row.UserId} {row.Path}"));
        Assert.Equal(["closed again"], _events);
        Assert.Equal(["WebSocketClose"], late.Answers);
        Assert.Equal(["ann", "bob", "ann"], Service.Queries.Select(query => query["id"].ToString()));
    }

    [Fact]
    public void ListenersHearTextsAndFramesCanGoUnencrypted()
    {
        // This covers the frames from the service, and EnableEnCrypt(false) below covers those
        // that the game sends.
        Service.Encrypted = false;
        Connect();
        KWDArchiveSDK.AddWebSocketListener(this);
        Service.SendText("hello");
        Until(() => _events.Count > 0, "the text");
        KWDArchiveSDK.RemoveWebSocketListener(this);
        Service.SendText("nobody hears this");
        KWDWebSocketManager.GetInstance().EnableEnCrypt(false);

        Add("a", 1);

        // The round trip of the batch also gives the second text time to arrive, so its absence
        // from the list means something.
        Until(() => Service.Requests.Count == 1 && Rows().Count == 0, "the acknowledgement");
        Assert.Equal(["hello"], _events);
    }
}
