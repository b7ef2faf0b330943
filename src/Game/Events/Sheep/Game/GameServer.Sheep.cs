using Game.Events.Sheep;

namespace Game.Core;

/// <content>The services of the running level of the sheep game; they stay behind when it ends.</content>
public sealed partial class GameServer
{
    public ISheepLevelConfig? sheepConfig { get; set; }

    public ISheepMap? sheepMap { get; set; }

    public ISheepMediator? sheepMediator { get; set; }

    public ISheepOperation? sheepOperation { get; set; }
}
