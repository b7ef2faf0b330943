/*
 * Tests what happens to singletons when the user changes and when the stage is reset. The private
 * classes each react differently to ChangeUser: one counts, one throws and one destroys itself.
 * Asking GetInstance again afterwards shows whether the old object was kept or replaced.
 */
namespace Game.Tests;

public sealed class SingletonTests : StageTest
{
    [Fact]
    public void AnAccountSwitchResetsEveryoneBeforeItRaisesAnError()
    {
        var selfDestroying = SelfDestroying.GetInstance();
        Failing.GetInstance();
        // Requested after the failing one, so a reset that stopped at the first exception would
        // leave its count at 0. The exception is still expected to reach the caller.
        var counting = Counting.GetInstance();

        Assert.Throws<InvalidOperationException>(SingletonManager.ChangeUser);

        Assert.Equal(1, counting.Resets);
        Assert.Same(counting, Counting.GetInstance());
        Assert.NotSame(selfDestroying, SelfDestroying.GetInstance());
    }

    [Fact]
    public void AStageResetDropsAndDisposesEverySingleton()
    {
        var counting = Counting.GetInstance();
        var clock = ServerTimeManager.Instance;
        var routines = GameCoroutineUtil.Instance;

        // The references taken above stay valid after the reset, which makes it possible to see
        // that the old object was disposed and that each new request gives a different one.
        Stage.Reset();

        Assert.True(counting.Disposed);
        Assert.NotSame(counting, Counting.GetInstance());
        Assert.NotSame(clock, ServerTimeManager.Instance);
        Assert.NotSame(routines, GameCoroutineUtil.Instance);
    }

    private sealed class Counting : SingletonObject<Counting>, IChangeUser, IDisposable
    {
        public int Resets { get; private set; }

        public bool Disposed { get; private set; }

        public void ChangeUser() => Resets++;

        public void Dispose() => Disposed = true;
    }

    private sealed class Failing : SingletonObject<Failing>, IChangeUser
    {
        public void ChangeUser() => throw new InvalidOperationException();
    }

    private sealed class SelfDestroying : SingletonObject<SelfDestroying>, IChangeUser
    {
        /// <summary>
        /// Removes the singleton while ChangeUser is still working through them, so that walk must
        /// tolerate a change to the set.
        /// </summary>
        public void ChangeUser() => Destroy();
    }
}
