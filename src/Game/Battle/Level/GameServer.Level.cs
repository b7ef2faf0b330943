/*
 * Gives the battle code one place to reach the level's shared objects; SlimeProtagonist is null
 * until LevelSystem sets it, and is replaced when UseTeam picks another team object.
 */
namespace Game.Core;

public sealed partial class GameServer
{
    public LevelHelper LevelHelper => LevelHelper.GetInstance();

    public GameCamera gameCamera => GameCamera.GetInstance();

    /// <summary>The team of the running level.</summary>
    public BaseSlimeProtagonist? SlimeProtagonist { get; private set; }

    public IMap? map { get; set; }

    /// <summary>How houses break.</summary>
    public Fracture2DConfiguration Configuration => Rows<Fracture2DConfiguration>.Get(1);

    public void SetSlimeProtagonist(BaseSlimeProtagonist team) => SlimeProtagonist = team;
}
