using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Desktop;

/// <summary>Lets a second start with the same save bring the window of the first to the front.</summary>
internal sealed class Doorbell : IDisposable
{
    private const int PatienceMilliseconds = 1000;

    private readonly CancellationTokenSource _end = new();

    public Doorbell(string folder, Action rung) => _ = Listen(NameOf(folder), rung, _end.Token);

    /// <summary>Whether a game that runs with the save in this folder has heard it.</summary>
    public static bool Ring(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(
                ".", NameOf(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(PatienceMilliseconds);

            // The system connects to a game that hangs as well, but only one that is alive hangs up.
            return Task.WaitAny([pipe.ReadAsync(new byte[1]).AsTask()], PatienceMilliseconds) == 0;
        }
        catch (Exception exception) when (exception is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose() => _end.Cancel();

    // A pipe's name must be short, and a folder's need not be.
    internal static string NameOf(string folder) =>
        "tremor-town-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)), 0, 8);

    private static async Task Listen(string name, Action rung, CancellationToken end)
    {
        try
        {
            // One pipe for all: whoever rings between two of them would reach the one that closes, and believe that he was heard.
            await using var pipe = new NamedPipeServerStream(
                name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            while (true)
            {
                await pipe.WaitForConnectionAsync(end);
                rung();
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A second start of the game cannot bring this window to the front: {exception.Message}");
        }
    }
}
