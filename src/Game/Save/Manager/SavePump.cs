using SaveBundle = Game.Save.RTSManager.SaveBundle;

namespace Game.Save;

/// <summary>
/// Saves one loaded bundle, frame by frame: dirty modules become text, a worker packs the bundle, and a later frame writes it to the
/// device and, once the countdown has run out, uploads it. Every login has its own pump, so nothing of one account can reach the next.
/// </summary>
internal sealed class SavePump(
    SaveBundle bundle, Dictionary<string, IStorage> storages, IArchiveServer server, Action<SavePump, string> onUploaded)
{
    // A fight goes on for hours with nobody there, and saving its every kill would wear the disk.
    private const double UnattendedInterval = 5;
    private const double AttendedSeconds = 5;

    // Below this, waking other threads costs more than it gains.
    private const int ParallelFrom = 8;

    private readonly List<(string Name, ArchivesModelBase Root)> _dirty = [];
    private readonly HashSet<string> _unwritable = [];
    private readonly SavedWaiters _waiters = new();
    private int _unsavedNotes;
    private double _uploadCountdown = RTSManager.SAVE_TO_SERVER_INTERVAL;
    private double _sinceInput;
    private double _sinceSave;
    private Task<string>? _packing;
    private bool _packingIsForced;
    private bool _forceNext;
    private bool _packingFailed;
    private bool _uploading;
    private bool _uploadDue;
    private bool _uploadIsForced;
    private string? _notOnServer;

    private bool IsDue => _sinceInput < AttendedSeconds || _sinceSave >= UnattendedInterval;

    /// <summary>Saves without delay, and calls back once whatever has changed by now is on the disk.</summary>
    public void WhenSaved(Action then) => _waiters.Add(then);

    public void HoldDeedsUntilSaved()
    {
        _unsavedNotes++;
        WhenSaved(() => _unsavedNotes--);
    }

    public void WhenDeedsMayGo(Action then)
    {
        if (_unsavedNotes > 0)
        {
            WhenSaved(then);
        }
        else
        {
            then();
        }
    }

    public void RequestUpload() => (_uploadCountdown, _sinceSave) = (0, UnattendedInterval);

    public void Step(bool force)
    {
        if (_packing is { IsCompleted: true })
        {
            Store();
        }

        _waiters.Step();

        // Uploads take turns, but the device copy never waits for one.
        if (_uploadDue && !_uploading && _notOnServer != null)
        {
            Upload(_notOnServer, _uploadIsForced);
        }

        _sinceInput = Input.AnyActivity ? 0 : _sinceInput + Time.UnscaledDelta;
        _sinceSave += Time.UnscaledDelta;
        _uploadCountdown = force ? -1 : Math.Max(-1, _uploadCountdown - Time.Delta);
        if (force)
        {
            MarkAllDirty();
        }

        if (_packing == null && (_forceNext || _packingFailed || _waiters.NeedSave || (IsDue && HasChanges())))
        {
            Start();
        }
    }

    /// <summary>Saves whatever has changed and waits until it is on the disk.</summary>
    public void Finish(bool upload)
    {
        WaitAndStore();
        if (_packingFailed || _unwritable.Count > 0 || HasChanges())
        {
            Start();
            WaitAndStore();
        }

        Preferences.Flush();
        if (upload && _notOnServer != null)
        {
            Upload(_notOnServer, forced: false);
        }
    }

    private static string? TextOf((string Name, ArchivesModelBase Root) module)
    {
        try
        {
            // A big number that is not a number would poison every sum it enters after the next load.
            return FastJsonSerializer.Serialize(module.Root).Replace("\"Number\":\"NaN\",", "\"Number\":0,");
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Saving module {module.Name}");
            return null;
        }
    }

    private void MarkAllDirty()
    {
        _forceNext = true;
        foreach (var storage in storages.Values)
        {
            storage.GetArchivesModelBase()?.SetDirty();
        }
    }

    // A module that cannot be written stays dirty and is tried again along with the others, but never starts a save by itself.
    private bool HasChanges()
    {
        foreach (var (name, storage) in storages)
        {
            if (storage.GetArchivesModelBase() is { Dirty: true } && !_unwritable.Contains(name))
            {
                return true;
            }
        }

        return false;
    }

    private void Start()
    {
        _sinceSave = 0;
        SerializeDirtyModules();
        bundle.Version = GameVersion.GetInstance().ClientVersion;

        // The newer copy wins at the next login, so a clock correction must not make this save look older than the last.
        var now = ServerTimeManager.Instance.GetCurrentServerTimeTicks(gmOffset: false);
        bundle.TimeStamp = bundle.TimeStamp > now ? Math.BitIncrement(bundle.TimeStamp) : now;
        (_packingIsForced, _forceNext, _packingFailed) = (_forceNext, false, false);
        _waiters.OnSaveBegun();
        _packing = Background.Run(bundle.Pack);
    }

    private void SerializeDirtyModules()
    {
        _dirty.Clear();
        foreach (var (name, storage) in storages)
        {
            if (storage.GetArchivesModelBase() is { Dirty: true } root)
            {
                _dirty.Add((name, root));
            }
        }

        var texts = new string?[_dirty.Count];
        var threads = new ParallelOptions { MaxDegreeOfParallelism = texts.Length < ParallelFrom ? 1 : -1 };
        Parallel.For(0, texts.Length, threads, i => texts[i] = TextOf(_dirty[i]));
        _unwritable.Clear();
        for (var i = 0; i < texts.Length; i++)
        {
            if (texts[i] == null)
            {
                _unwritable.Add(_dirty[i].Name);
                continue;
            }

            bundle.Modules[_dirty[i].Name] = texts[i];
            _dirty[i].Root.ClearDirty();
        }
    }

    private void WaitAndStore()
    {
        if (_packing != null)
        {
            Task.WaitAny(_packing);
            Store();
        }
    }

    private void Store()
    {
        var packing = _packing!;
        _packing = null;
        if (packing.Exception is { } failure)
        {
            Log.Exception(failure.GetBaseException(), "Packing the save");
            _packingFailed = true;
            _forceNext |= _packingIsForced;
            return;
        }

        DeviceCopy.Write(_notOnServer = packing.Result);
        _waiters.OnStored();
        _uploadDue |= _uploadCountdown < 0;
        _uploadIsForced |= _packingIsForced;
    }

    private void Upload(string packed, bool forced)
    {
        _uploadDue = _uploadIsForced = false;
        if (server.UserID == "" || server.UserID != bundle.UserID)
        {
            return;
        }

        _uploading = true;
        _uploadCountdown = RTSManager.SAVE_TO_SERVER_INTERVAL;
        server.Post("saverecord", new() { ["save"] = packed, ["force"] = forced.ToString() }, reply =>
        {
            _uploading = false;
            if (reply != null)
            {
                _notOnServer = ReferenceEquals(_notOnServer, packed) ? null : _notOnServer;
                onUploaded(this, reply);
            }
        });
    }
}
