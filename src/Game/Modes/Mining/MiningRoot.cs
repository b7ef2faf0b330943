namespace Game.Modes.Mining;

/// <summary>A stay in the mine: the map comes from the store on entry, and nothing of it outlives the stay.</summary>
public sealed class MiningRoot : SingletonObject<MiningRoot>, IModeScene
{
    /// <summary>The rows of the window that taps reach.</summary>
    public const int FixedHeight = 7;

    private readonly Scope _stay = new();
    private MiningRegion? _region;

    public MiningRegion region => _region ??= new MiningRegion();

    [GameStep(GamePhase.Start, 32)]
    public void Register() => GameControl.State<GameMining>().Scene = this;

    public void Open(object? parameter)
    {
        var autoMining = _stay.Add(new FastHelper(region.tilemaps));
        MSG_MINING_Fast.Listen(_stay, autoMining.Switch);
        UIManagerExtension.EnterMiningView();
        SoundManager.GetInstance().PlayMusic("home");
        MSG_ENTER_MINING.Post();
    }

    public void Close()
    {
        MSG_EXIT_MINING.Post();
        _stay.Dispose();
        _region = null;
    }
}
