using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Desktop;

/// <summary>Lets a second start with the same save bring the window of the first to the front.</summary>
internal sealed class Doorbell : IDisposable
{
    private const int PatienceMilliseconds = 1000;

    private readonly CancellationTokenSource _end = new();

    /// <param name="open">Ends once the window has come to the front, which one that hangs or closes never does.</param>
    public Doorbell(string folder, Func<CancellationToken, Task> open) => _ = Listen(NameOf(folder), open, _end.Token);

    /// <summary>Whether the window of a game that runs with the save in this folder has come to the front.</summary>
    public static bool Ring(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(
                ".", NameOf(folder), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(PatienceMilliseconds);

            // The system connects to a game that hangs as well.
            var answer = pipe.ReadAsync(new byte[1]).AsTask();
            Task.WaitAny([answer], PatienceMilliseconds);
            return answer is { IsCompletedSuccessfully: true, Result: 1 };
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

    private static async Task Listen(string name, Func<CancellationToken, Task> open, CancellationToken end)
    {
        try
        {
            // One pipe for all, as nobody would hear who rings between two of them.
            await using var pipe = new NamedPipeServerStream(
                name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            while (true)
            {
                await pipe.WaitForConnectionAsync(end);
                await open(end);
                await Answer(pipe, end);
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

    private static async Task Answer(NamedPipeServerStream pipe, CancellationToken end)
    {
        try
        {
            // Hanging up at once could take the answer back, so the other side does it first.
            await pipe.WriteAsync(new byte[1], end);
            _ = await pipe.ReadAsync(new byte[1], end);
        }
        catch (IOException)
        {
            // The other side has waited long enough, and rings again.
        }
    }
}
