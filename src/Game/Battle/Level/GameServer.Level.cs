public sealed partial class GameServer
{
    public LevelHelper LevelHelper => LevelHelper.GetInstance();

    public GameCamera gameCamera => GameCamera.GetInstance();

    public IMap? map { get; set; }
}
