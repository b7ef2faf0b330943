using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Game.Core;

/// <summary>
/// What a platform's analytics services would have received. It stays on this machine, in a file of limited size and its predecessor.
/// </summary>
public sealed class AnalyticsLog : CSingleton<AnalyticsLog>
{
    private const int MaxBytes = 2 * 1024 * 1024;

    private readonly ConcurrentQueue<(string Service, string Event, object Values)> _waiting = [];
    private readonly string _folder = Device.Current.DataFolder;
    private bool _isWriting;

    public string FilePath => Path.Combine(_folder, "analytics.log");

    /// <summary>Leaves the work to another thread, so the values must not change any more.</summary>
    public void Write(string service, string name, object values)
    {
        _waiting.Enqueue((service, name, values));
        if (!Interlocked.Exchange(ref _isWriting, true))
        {
            Background.Run(WriteWaiting);
        }
    }

    private void WriteWaiting()
    {
        do
        {
            try
            {
                Append();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                _waiting.Clear();
                Log.WarningOnce($"Cannot write {FilePath}: {error.Message}");
            }

            Volatile.Write(ref _isWriting, false);
        }
        while (!_waiting.IsEmpty && !Interlocked.Exchange(ref _isWriting, true));
    }

    private void Append()
    {
        Directory.CreateDirectory(_folder);
        if (new FileInfo(FilePath) is { Exists: true, Length: > MaxBytes } full)
        {
            full.MoveTo(FilePath + ".old", overwrite: true);
        }

        using var file = new StreamWriter(FilePath, append: true);
        while (_waiting.TryDequeue(out var entry))
        {
            file.WriteLine($"{entry.Service} {entry.Event} {JsonConvert.SerializeObject(entry.Values)}");
        }
    }
}
