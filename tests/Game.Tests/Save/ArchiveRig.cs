/*
 * Lets a test play through logins, logouts and restarts of RTSManager without the rest of the
 * game. Start builds a host on the same folder, connects the scripted server and the list of
 * codes, and adds a component that runs the manager's save step in each frame. LogIn and Restart
 * depend on that setup, and the codes go on growing across restarts.
 */
namespace Game.Tests;

/// <summary>The stores and the save pump alone, on a device and a scripted server that both outlast a restart.</summary>
public sealed class ArchiveRig : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("archive-").FullName;

    public ArchiveRig() => Start();

    public HeadlessHost Host { get; private set; } = null!;

    public ScriptedArchiveServer Server { get; } = new();

    public List<int> Codes { get; } = [];

    /// <summary>
    /// Asked for anew each time, because an instance kept from before a restart would be out of
    /// date.
    /// </summary>
    public RTSManager Manager => RTSManager.GetInstance();

    public long Diamonds
    {
        get => Wallet.GetNumber(GameConstants.CURRENCY_TYPE_DIAMOND);
        set => Wallet.Data.Numbers[GameConstants.CURRENCY_TYPE_DIAMOND] = value;
    }

    public string SaveFile => Directory.GetFiles(Path.Combine(_folder, "preferences"), "QV_SAVES-*.pref").Single();

    public RTSManager.SaveBundle DeviceCopy => RTSManager.SaveBundle.Unpack(Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY), "device")!;

    public static ArchiveRig LoggedIn()
    {
        var rig = new ArchiveRig();
        rig.LogIn();
        return rig;
    }

    public void LogIn(string user = "ann")
    {
        Server.UserID = user;
        // The device copy is read before Init, which needs it to compare with the server's.
        Game.Save.DeviceCopy.ReadAhead();
        Manager.Init();
        Host.Step(4);
    }

    public void LogOut()
    {
        Manager.ExitArchive();
        SingletonManager.ChangeUser();
    }

    /// <summary>Ends the game without warning, lets the test meddle with its files, and logs in again.</summary>
    public void Restart(Action? whileClosed = null)
    {
        Host.Dispose();
        whileClosed?.Invoke();
        Start();
        LogIn(Server.UserID);
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private void Start()
    {
        // The clock is handed on from the old host, so time does not jump back on a restart. The
        // first time there is no host and the clock is null.
        Host = new HeadlessHost(_folder, Host?.Clock);
        PackedTables.Load();
        Manager.Server = Server;
        Manager.AddRTSInfomationLinstener(Codes.Add);
        new Node("Pump").Add<Pump>();
    }

    private sealed class Pump : Component
    {
        protected override void OnUpdate() => RTSManager.GetInstance().OnSaveStep();
    }
}
