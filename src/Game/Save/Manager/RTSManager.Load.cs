using System.Globalization;

namespace Game.Save;

// The load at login: both copies are read, one is chosen, and every store gets its module.
public sealed partial class RTSManager
{
    private int _loadNumber;
    private bool _wasRestored;
    private bool _startsAfresh;

    /// <summary>Whether the archive of this login has been requested or loaded.</summary>
    public bool Enable { get; private set; }

    public bool IsConnecting { get; private set; }

    /// <summary>The game server that holds the account; -1 until a reply has named it.</summary>
    public int ServerId { get; private set; } = -1;

    public string Cross { get; private set; } = "";

    /// <summary>The JSON text of the lord feature's LordMiniData, if the server sent one with the archive.</summary>
    public string? LordMiniDataJson { get; private set; }

    /// <summary>Starts the load of the logged-in player's archive; the listeners hear how it ends.</summary>
    public void Init()
    {
        _listeners?.Invoke(ArchiveState.Loading);
        (AppConfig.UserId, AppConfig.DeviceId) = (Server.UserID, User.DeviceID);
        (AppConfig.IsDebug, AppConfig.Url) = (GameConstants.DEBUG_MODEL, SDKConfig.ArchiveSocketUrl);
        OnOpen();
    }

    /// <summary>Asks for the archive, once for each login.</summary>
    public void OnOpen()
    {
        IsConnecting = true;
        if (Enable)
        {
            return;
        }

        Enable = true;
        _listeners?.Invoke(ArchiveState.Requested);
        if (Server.UserID == "")
        {
            DebugLog.Error("UserID is null Return");
            AbandonLoad();
            return;
        }

        var device = DeviceCopy.Read(Server.UserID, Server.IsGuest);
        _wasRestored |= device.IsDamaged;
        var number = _loadNumber;
        Server.Post("getrecord", new() { ["list"] = ModuleList(), ["country"] = Server.Country }, reply =>
        {
            // After a logout the reply belongs to nobody.
            if (number == _loadNumber)
            {
                OnRecord(device, reply);
            }
        });
    }

    /// <summary>Starts every store as a new player's, without asking the server: for tests and tools.</summary>
    public void StartEmpty() => Load(new SaveBundle());

    /// <summary>
    /// Loads the device copy when it continues the server's, and the server's otherwise or when the device copy cannot be read.
    /// </summary>
    internal bool LoadSave(DeviceCopies device, SaveBundle remote)
    {
        var user = Server.UserID;
        var isNewAccount = remote.UUID == SaveBundle.NewAccount;
        var local = device.PlayedOn(remote, IsBranch(device, remote), Server.IsOnThisDevice);

        // Whatever this device's own server has saved came from a copy that should still be there, and so does a former guest's play.
        _wasRestored |= device.Own == null && Server.IsOnThisDevice && (!isNewAccount || DeviceCopy.HasHadGuests);
        _startsAfresh = isNewAccount && local == null;
        if (local == null)
        {
            return TryLoadServers(remote);
        }

        var owner = local.UserID!;
        if (TryLoad(local))
        {
            if (owner != user && device.Chosen == null)
            {
                _wasRestored = true;
                WhenSaved(() => DeviceCopy.EndWaiting(owner));
            }

            return true;
        }

        DeviceCopy.SetAside(local);
        (_wasRestored, _startsAfresh) = (true, isNewAccount);
        return TryLoadServers(remote);
    }

    [GameStep(GamePhase.LevelEntered, 20)]
    private void ReportDamage()
    {
        if (_wasRestored)
        {
            _wasRestored = false;
            var text = _startsAfresh ? "save_lost" : "save_recovered";
            UIManager.GetInstance().Open<UICommonPopupTipsView>(new UICommonPopupTipsModel($"{text}_title", text));
        }
    }

    private bool TryLoadServers(SaveBundle remote)
    {
        Branch.Start(Server.UserID, remote);
        return TryLoad(remote);
    }

    private bool TryLoad(SaveBundle bundle) => Guard.Run(() => Load(bundle), "Loading the archive");

    private void Load(SaveBundle bundle)
    {
        AfterSaveRecord = false;
        _pump = null;
        bundle.UserID = Server.UserID;
        bundle.UUID = string.IsNullOrWhiteSpace(bundle.UUID) ? RTSHelper.GenerateUUID() : bundle.UUID;
        bundle.Modules = bundle.Modules.Where(module => GameConstants.GAME_TABLES_SET.Contains(module.Key)).ToDictionary();
        RegisterStores();
        ModulesAhead.Read(bundle.Modules);
        foreach (var (name, storage) in StoresInOrder())
        {
            if (bundle.Modules.GetValueOrDefault(name) is { } text && !string.IsNullOrWhiteSpace(text))
            {
                storage.OnDeserialization(text);
            }
            else
            {
                storage.Initialized();
            }

            storage.OnFinished();
            Stage.Breathe();
        }

        foreach (var (_, storage) in StoresInOrder())
        {
            storage.OnFinishedAfter();
        }

        if (_storages.Values.Any(storage => storage.GetArchivesModelBase() is { IsReadInPart: true }))
        {
            DeviceCopy.SetAside(bundle);
        }

        _pump = new SavePump(bundle, _storages, Server, OnUploaded);
        _pump.Step(force: true);
        if (Server.IsOnThisDevice)
        {
            DeviceCopy.RememberGuest(Server.UserID);
        }
    }

    private IEnumerable<(string Name, IStorage Storage)> StoresInOrder() =>
        GameConstants.GAME_TABLES.Distinct().Where(_storages.ContainsKey).Select(name => (name, _storages[name]));

    private void OnRecord(DeviceCopies device, string? reply)
    {
        var remote = reply == null ? null : ReadRecord(reply);
        string?[] versions = [remote?.Version, device.Own?.Version];
        if (remote != null && Array.Find(versions, GameVersion.GetInstance().IsNeedUpdate) is { } newer)
        {
            UpgradeForceStrategy.ShowForceUpgrade(newer);
        }
        else if (remote != null && LostByServer(device, remote) is { } lost)
        {
            Offer(lost, device, remote);
        }
        else
        {
            EndLoad(remote != null && LoadSave(device, remote));
        }
    }

    private void EndLoad(bool isLoaded)
    {
        if (isLoaded)
        {
            _listeners?.Invoke(ArchiveState.Loaded);
            return;
        }

        AbandonLoad();
        UIManager.GetInstance().Close<UILoadArchiveView>();
        _listeners?.Invoke(ArchiveState.Failed);
    }

    // The server inside the game has nobody else's word to go by, and plays on without asking.
    private SaveBundle? LostByServer(DeviceCopies device, SaveBundle remote) =>
        remote.UUID == SaveBundle.NewAccount && !Server.IsOnThisDevice && !IsBranch(device, remote) ? device.Own ?? device.Last : null;

    private bool IsBranch(DeviceCopies device, SaveBundle remote) =>
        device.Own != null && Branch.Connects(Server.UserID, device.Own, remote);

    // The escape key plays on.
    private void Offer(SaveBundle lost, DeviceCopies device, SaveBundle remote)
    {
        var number = _loadNumber;
        UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = "save_offer_title",
            ContentKey = "save_offer",
            BtnConfirmKey = "save_offer_start_afresh",
            BtnCancelKey = "save_offer_play_on",
            IsDangerous = true,
            OnClickConfirm = () =>
            {
                DeviceCopy.SetAside(lost);
                Answer(device);
            },
            OnClickCancel = () => Answer(device with { Chosen = lost }),
        });

        void Answer(DeviceCopies copies)
        {
            if (number == _loadNumber)
            {
                EndLoad(LoadSave(copies, remote));
            }
        }
    }

    private SaveBundle? ReadRecord(string reply)
    {
        if (TryRead<Dictionary<string, string?>>(reply) is not { } record)
        {
            return null;
        }

        ServerId = int.TryParse(record.GetValueOrDefault("ServerId"), CultureInfo.InvariantCulture, out var id) ? id : ServerId;
        Cross = record.GetValueOrDefault("cross") ?? Cross;
        LordMiniDataJson = record.GetValueOrDefault("lord");
        if (long.TryParse(record.GetValueOrDefault("servertime"), CultureInfo.InvariantCulture, out var seconds))
        {
            ServerTimeManager.Instance.SetServerTime(seconds);
        }

        if (!record.TryGetValue("save", out var packed))
        {
            DebugLog.Error("Save Response Error " + reply);
        }

        return SaveBundle.Unpack(packed, "server");
    }

    // Lets the next Init ask again.
    private void AbandonLoad()
    {
        Enable = IsConnecting = false;
        _loadNumber++;
    }
}
