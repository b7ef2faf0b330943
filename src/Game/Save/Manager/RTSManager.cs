using System.Reflection;
using Newtonsoft.Json;

namespace Game.Save;

/// <summary>The archive manager: knows every store, loads their modules at login and keeps saving them until logout.</summary>
public sealed partial class RTSManager : SingletonObject<RTSManager>, IChangeUser
{
    public const string SAVE_BUNDLE_KEY = "QV_SAVES";
    public const double SAVE_TO_SERVER_INTERVAL = 120;

    private static readonly Lazy<MethodInfo[]> StoreGetters = new(FindStores);

    private readonly Dictionary<string, IStorage> _storages = [];
    private DelUpdateRTSInfomation? _listeners;
    private SavePump? _pump;

    public RTSManager() => new Node("Archive").Add(new SaveOnLeaving(this));

    /// <summary>Hears the codes of <see cref="ArchiveState"/>.</summary>
    public delegate void DelUpdateRTSInfomation(int code);

    public IArchiveServer Server { get; set; } = new GameArchiveServer();

    /// <summary>Whether the server has ended this login, which the player has been told.</summary>
    public bool IsKickedOut { get; private set; }

    /// <summary>Whether an upload has succeeded since the archive was loaded.</summary>
    public bool AfterSaveRecord { get; set; }

    /// <summary>For an owner of a module that is no <see cref="ArchiveStore{TSelf, TModel}"/>; those are found without it.</summary>
    public void RegisterStorageTable(string path, IStorage storage) => _storages[path] = storage;

    public void AddRTSInfomationLinstener(DelUpdateRTSInfomation? action) => _listeners += action;

    public void RemoveRTSInfomationListener(DelUpdateRTSInfomation? action) => _listeners -= action;

    [GameStep(GamePhase.Frame, 11)]
    public void OnSaveStep() => OnSaveStep(force: false);

    /// <summary>A forced step saves every module and uploads at once.</summary>
    public void OnSaveStep(bool force) => _pump?.Step(force);

    /// <summary>
    /// Calls back once everything that has changed by now is on this device's disk, for what the server may only hear of then.
    /// </summary>
    public void WhenSaved(Action then) => _pump?.WhenSaved(then);

    /// <summary>The server is asked to do nothing more before what has changed by now is on the disk.</summary>
    public void HoldDeedsUntilSaved() => _pump?.HoldDeedsUntilSaved();

    /// <summary>Calls back at once, unless <see cref="HoldDeedsUntilSaved"/> has something to wait for.</summary>
    public void WhenDeedsMayGo(Action then)
    {
        if (_pump == null)
        {
            then();
        }
        else
        {
            _pump.WhenDeedsMayGo(then);
        }
    }

    /// <summary>Has the next save uploaded without waiting for the countdown, for changes the server should learn of soon.</summary>
    public void SaveToServer()
    {
        if (AfterSaveRecord)
        {
            _pump?.RequestUpload();
        }
    }

    /// <summary>Saves what is left to save, also to the server while the login lasts, and lets go of the archive.</summary>
    public void ExitArchive()
    {
        _pump?.Finish(upload: !IsKickedOut);
        _pump = null;
        IsKickedOut = false;
        AbandonLoad();
    }

    public void ChangeUser() => ExitArchive();

    /// <summary>Drops the device's save of an account that has just been deleted, and saves no more until the next login.</summary>
    public void ForgetDeletedAccount()
    {
        _pump = null;
        DeviceCopy.Delete(Server.UserID);
    }

    /// <summary>Tells the player that this login has ended, as when the account was opened on another device.</summary>
    public void OnKickOut()
    {
        if (IsKickedOut || _pump == null)
        {
            return;
        }

        IsKickedOut = true;
        UIManager.GetInstance().Open<UICommonPopupTipsView>(
            new UICommonPopupTipsModel("NOTIC", "网络异常重新登录提示", "OK", onAccept: _ => MSG_GAMESTATE_TRANS_2_LOGOUT.Post()));
    }

    /// <summary>Asks the server to delete the account's record; nothing on the device changes.</summary>
    public void DeleteSave(Action<bool> callBack) =>
        Server.Post("deletecord", new() { ["list"] = ModuleList() }, reply => callBack(reply != null));

    private static string ModuleList() => RTSHelper.CompressString(JsonConvert.SerializeObject(GameConstants.GAME_TABLES));

    private static MethodInfo[] FindStores()
    {
        const BindingFlags inherited = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        return [.. AssemblyIndex.ClassesBelow(typeof(ArchiveStore<,>)).Select(type => type.GetMethod(nameof(GetInstance), inherited)!)];
    }

    private void RegisterStores()
    {
        foreach (var store in StoreGetters.Value.Select(getter => (IModuleStore)getter.Invoke(null, null)!))
        {
            if (!GameConstants.GAME_TABLES_SET.Contains(store.ModuleName))
            {
                throw new InvalidOperationException($"Module {store.ModuleName} is not in GAME_TABLES and would be dropped at every load.");
            }

            _storages.TryAdd(store.ModuleName, store);
        }
    }

    private void OnUploaded(SavePump pump, string reply)
    {
        if (pump != _pump || TryRead<SaveResult>(reply) is not { } result)
        {
            return;
        }

        if (result.except)
        {
            Log.Error("save error" + reply);
            OnKickOut();
        }
        else if (result.success && !AfterSaveRecord)
        {
            Branch.End(Server.UserID);
        }

        MSG_GAMESTATE_TRANS_2_SAVERECORD.Post();
        AfterSaveRecord = true;
    }

    private static T? TryRead<T>(string reply) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(reply);
        }
        catch (JsonException e)
        {
            DebugLog.Error($"The archive server's reply cannot be read: {e.Message}");
            return null;
        }
    }

    // Its node is younger than the game's root, so it hears of the end after the features have made their last changes.
    private sealed class SaveOnLeaving(RTSManager manager) : Component
    {
        protected override void OnQuit() => manager._pump?.Finish(upload: false);

        protected override void OnHidden(bool hidden) => SaveIf(hidden);

        protected override void OnPause(bool paused) => SaveIf(paused);

        private void SaveIf(bool leaves)
        {
            if (leaves)
            {
                manager._pump?.Finish(upload: false);
            }
        }
    }
}
