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

        using (new Doorbell(folder, () => rings++))
        {
            for (var start = 0; start < 1000; start++)
            {
                Assert.True(Doorbell.Ring(folder));
            }
        }

        Assert.Equal(1000, rings);
    }
}
