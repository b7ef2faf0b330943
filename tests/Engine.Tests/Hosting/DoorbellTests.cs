/*
 * Checks that Ring returns true only if a doorbell for the folder listens and its callback
 * finishes. No pipe, a pipe without an answer and a busy callback all give false.
 */
using System.IO.Pipes;
using Desktop;

namespace Engine.Tests;

public sealed class DoorbellTests : HostedTest
{
    [Fact]
    public void OnlyAGameThatIsAliveHearsASecondStart()
    {
        var (folder, rings) = (Host.DataFolder, 0);
        Assert.False(Doorbell.Ring(folder));
        using (new NamedPipeServerStream(Doorbell.NameOf(folder), PipeDirection.Out))
        {
            Assert.False(Doorbell.Ring(folder));
        }

        // The first ring finds a window that is busy, or about to close.
        var busy = new TaskCompletionSource();
        using (new Doorbell(folder, _ => rings++ == 0 ? busy.Task : Task.CompletedTask))
        {
            Assert.False(Doorbell.Ring(folder));
            // Ends the first callback, which would otherwise stay busy.
            busy.SetResult();
            for (var start = 0; start < 1000; start++)
            {
                Assert.True(Doorbell.Ring(folder));
            }
        }

        // The ring that returned false reached the callback too: 1 + 1000.
        Assert.Equal(1001, rings);
    }
}
