namespace Engine;

/// <summary>Texts by key in a folder, one file each, so that a save writes only what changed, on a worker thread.</summary>
public sealed class PreferenceStore(string folder)
{
    // Spares the disk when a value changes in every frame.
    private static readonly TimeSpan WriteDelay = TimeSpan.FromMilliseconds(200);

    private readonly Lock _state = new();
    private readonly Lock _disk = new();
    private readonly Dictionary<string, string?> _values = [];
    private readonly HashSet<string> _changed = [];
    private readonly HashSet<string> _damaged = [];
    private readonly HashSet<string> _unreadable = [];
    private readonly HashSet<string> _failed = [];
    private bool _writeQueued;
    private volatile bool _failing;

    public string Folder => folder;

    /// <summary>Whether a change could not be written and is only in memory.</summary>
    public bool IsFailing => _failing;

    /// <summary>The value of a key, or null when it has none.</summary>
    public string? Get(string key)
    {
        lock (_state)
        {
            if (!_values.TryGetValue(key, out var value))
            {
                _values[key] = value = new PreferenceFile(folder, key).Read(out var state);
                if (state is PreferenceState.Damaged or PreferenceState.Unreadable)
                {
                    _damaged.Add(key);
                }

                if (state == PreferenceState.Unreadable)
                {
                    _unreadable.Add(key);
                }
            }

            return value;
        }
    }

    public bool TakeDamageReport(string key)
    {
        lock (_state)
        {
            return _damaged.Remove(key);
        }
    }

    /// <summary>Whether the key's file is there but could not be opened, so that its value may be good and is not known.</summary>
    public bool IsUnreadable(string key)
    {
        lock (_state)
        {
            Get(key);
            return _unreadable.Contains(key);
        }
    }

    /// <summary>Changes a value in memory; null removes the key.</summary>
    public void Set(string key, string? value)
    {
        lock (_state)
        {
            // Reading first also sets a damaged file aside before it could replace the last good copy.
            if (Get(key) != value)
            {
                _values[key] = value;
                _changed.Add(key);
            }
        }
    }

    /// <summary>Returns at once; the latest value of every changed key is written a moment later.</summary>
    public void Save()
    {
        lock (_state)
        {
            if (_changed.Count > 0 && !_writeQueued)
            {
                _writeQueued = true;
                Task.Delay(WriteDelay).ContinueWith(_ => Flush(), TaskScheduler.Default);
            }
        }
    }

    /// <summary>Writes the changes and tells whether all of them are on the disk now.</summary>
    public bool Flush()
    {
        lock (_disk)
        {
            var isWritten = true;
            foreach (var (key, value) in TakeChanges())
            {
                isWritten &= Write(key, value);
            }

            return isWritten;
        }
    }

    /// <summary>Removes every key, from the disk too.</summary>
    public void Clear()
    {
        lock (_disk)
        {
            lock (_state)
            {
                _values.Clear();
                _changed.Clear();
                _damaged.Clear();
                _unreadable.Clear();
                _failed.Clear();
                _failing = false;
                DeleteFiles();
            }
        }
    }

    private void DeleteFiles()
    {
        if (!Directory.Exists(folder))
        {
            return;
        }

        // The copies go first, or a crash in between would bring older values back.
        Array.ForEach(Directory.GetFiles(folder, "*.bak"), File.Delete);
        Array.ForEach(Directory.GetFiles(folder), File.Delete);
    }

    private List<(string Key, string? Value)> TakeChanges()
    {
        lock (_state)
        {
            var changes = _changed.Select(key => (key, _values[key])).ToList();
            _changed.Clear();
            _writeQueued = false;
            return changes;
        }
    }

    private bool Write(string key, string? value)
    {
        try
        {
            var file = new PreferenceFile(folder, key);
            if (value == null)
            {
                file.Delete();
            }
            else
            {
                file.Write(value);
            }

            NoteSuccess(key);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            RetryLater(key, e);
            return false;
        }
    }

    // On a disk that is nearly full, small values can still be written when a large one cannot.
    private void NoteSuccess(string key)
    {
        lock (_state)
        {
            _failed.Remove(key);
            _failing = _failed.Count > 0;
        }
    }

    private void RetryLater(string key, Exception reason)
    {
        bool isFirst;
        lock (_state)
        {
            _changed.Add(key);
            _failed.Add(key);
            isFirst = !_failing;
            _failing = true;
        }

        if (isFirst)
        {
            Log.Error($"Cannot save to {folder}; changes stay in memory until it works again. {reason.Message}");
        }
    }
}
