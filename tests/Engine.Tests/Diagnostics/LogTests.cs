/*
 * Swaps the process-wide error stream for a writer whose WriteLine throws, so a warning has to
 * reach the listeners of Written even though printing it fails.
 */
namespace Engine.Tests;

public sealed class LogTests : HostedTest
{
    [Fact]
    public void ALineThatCannotBePrintedEndsNothingAndIsStillHeard()
    {
        var heard = new List<string>();
        Log.Written += entry => heard.Add(entry.Text);
        var console = Console.Error;
        Console.SetError(new FullDisk());
        try
        {
            Log.Warning("The disk is full.");
        }
        finally
        {
            // The stream belongs to the whole process, so it goes back even if the warning throws.
            Console.SetError(console);
        }

        Assert.Equal(["The disk is full."], heard);
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(object? value) => throw new IOException();
    }
}
