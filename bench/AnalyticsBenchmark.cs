using Desktop;

namespace Bench;

/// <summary>An event asks the whole game for the player's state, so it has to be cheap enough for the middle of a fight.</summary>
public sealed class AnalyticsBenchmark : Benchmark
{
    private const double FrameMicroseconds = 1e6 / 60;

    public override void Run()
    {
        using var host = new HeadlessHost();
        using var server = LocalServer.Start();
        GameRoot.Launch();
        var login = QuickStart.Begin();
        host.RunUntil(() => login.IsDone);

        var wallet = CoinProxy.GetInstance();
        var sent = Measure(500, () => wallet.Gain(GameConstants.CURRENCY_TYPE_DIAMOND, 1, CurrencyObtainPass.Default));

        Print("one event", sent);
        AtMost("share of a frame in percent", 100 * sent.Microseconds / FrameMicroseconds, 1);
    }
}
