/*
 * Gives the bridge a helper that throws or answers with an empty id, and checks that the failure
 * yields null and one logged exception.
 */
using Bridge = ZubrTool.GameUtils;

namespace Game.Tests;

public sealed class NativeBridgeTests
{
    [Fact]
    public void AFailingHelperCostsOnlyItsAnswerAndTheAdvertisingIdIsAskedForUntilThereIsOne()
    {
        using var host = new HeadlessHost();
        Bridge.GetInstance().Native = new FlakyHelper();

        Assert.Null(Bridge.GetBiGuestUserID());
        // The empty id reads as "null" and is not kept; "first" is, which leaves "second" for
        // GetADIDByDevice.
        Assert.Equal(["null", "first", "first"], Enumerable.Range(0, 3).Select(_ => Bridge.GetAndroidADID()));
        Assert.Equal("second", Bridge.GetADIDByDevice());
        Assert.Single(host.Exceptions);
    }

    private sealed class FlakyHelper : ZubrTool.NativeHelper
    {
        private readonly Queue<string> _advertisingIds = new(["", "first", "second"]);

        public override string GetAdvertisingId() => _advertisingIds.Dequeue();

        public override string GetBiGuestUserInfo() => throw new InvalidOperationException("No such method.");
    }
}
