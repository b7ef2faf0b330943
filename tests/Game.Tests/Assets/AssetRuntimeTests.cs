/*
 * Checks how long ResourceFacade keeps assets and instances, and when it tells those who asked for
 * them. A request is answered while Play runs, which steps the host and then the facade, so a test
 * can look at the state before and after the answer. Each user of an asset holds it until Dispose
 * or Release, and the five seconds count from the last one.
 */
namespace Game.Tests;

public sealed class AssetRuntimeTests : IDisposable
{
    private const string Hero = "hero-rumbo";

    private readonly HeadlessHost _host = new();
    private readonly ResourceFacade _facade = ResourceFacade.GetInstance();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnAssetIsKeptForFiveSecondsAfterItsLastUse()
    {
        var first = Load();
        Load().Dispose();
        Play(6);
        Assert.Same(first, Load());

        first.Dispose();
        // Both loads that are still held returned this same operation, so it has two users and
        // takes two Dispose calls.
        first.Dispose();
        // 4.9 seconds is just inside the limit, and the new load takes hold before the time runs
        // out.
        Play(4.9);
        var again = Load();
        Assert.Same(first, again);

        again.Dispose();
        Play(5.1);
        Assert.NotSame(first, Load());

        AssetOperation Load()
        {
            FigureModel? model = null;
            var operation = _facade.LoadAsset<FigureModel>(Hero, loaded => model = loaded);
            // The callback never runs inside LoadAsset, even when the asset is already in memory,
            // so callers can rely on one order.
            Assert.Null(model);
            Play(0.2);
            Assert.Equal(Hero, model?.Name);
            return operation;
        }
    }

    [Fact]
    public void WhoNeedsAnAssetAtOnceDoesNotWaitWithTheOthers()
    {
        List<object?> heard = [];
        _facade.LoadAsset<Sprite>(Hero, heard.Add);

        Assert.NotNull(_facade.LoadAssetSync<Sprite>(Hero));
        Assert.NotNull(_facade.LoadAssetSync<FigureModel>(Hero));
        // Loading the same sprite at once does not answer the waiting request early; it gets its
        // single call during Play.
        Assert.Empty(heard);
        Play(0.2);
        Assert.Single(heard);
    }

    [Fact]
    public void WhatCannotBeLoadedIsNeverAnnouncedButForgottenLikeTheRest()
    {
        Assert.Null(_facade.LoadAssetSync<Stream>("no kind of asset"));
        Assert.Single(_host.Exceptions);

        var missing = _facade.LoadAsset<Sprite>("no-such-sprite", _ => Assert.Fail("There is nothing to announce."));
        var broken = _facade.Instantiate("no-such-template", _ => Assert.Fail("There is nothing to announce."));
        Play(0.2);
        Assert.True(missing.isDone && broken.isDestroyed);

        missing.Dispose();
        Play(5.1);
        Assert.Contains(_host.Logged, entry => entry.Text == "Asset at : no-such-sprite is Null");
    }

    [Fact]
    public void AnInstanceHoldsItsTemplateUntilItIsGivenUp_AlsoWithinAnother()
    {
        var template = _facade.LoadAsset<ObjectTemplate>(Hero, null);
        var canceled = _facade.Instantiate(Hero, _ => Assert.Fail("It was canceled."));
        canceled.Dispose();
        // A second Dispose must not give up a hold that belongs to somebody else.
        canceled.Dispose();
        Play(0.2);
        Assert.Null(canceled.gameObject);

        var (outer, inner) = (_facade.Instantiate(Hero)!, _facade.Instantiate(Hero)!);
        // The inner instance sits two levels down, so releasing the outer one has to search the
        // whole subtree to give up the inner hold too.
        inner.SetParent(new Node("between", outer));
        template.Dispose();
        Play(6);
        Assert.Same(template, _facade.LoadAsset<ObjectTemplate>(Hero, null));
        // Undoes the load in the line above, leaving the two instances as the only holders.
        template.Dispose();

        _facade.Release(outer);
        Play(5.1);
        Assert.True(outer.IsDestroyed && inner.IsDestroyed);
        Assert.NotSame(template, _facade.LoadAsset<ObjectTemplate>(Hero, null));
    }

    private void Play(double seconds)
    {
        // The small slack absorbs rounding in the summed frame times, which could otherwise add a
        // frame.
        for (var end = Time.RealTime + seconds - 1e-6; Time.RealTime < end;)
        {
            _host.Step();
            _facade.Update();
        }
    }
}
