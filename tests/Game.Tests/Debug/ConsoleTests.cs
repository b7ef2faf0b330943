using Game.Debug;
using static Game.Debug.CommandType;

namespace Game.Tests.Debug;

public sealed class ConsoleTests : PlayTest
{
    private readonly ConsoleConfig _config = new();
    private readonly ConsoleCommandDispatcher _dispatcher = new();

    public ConsoleTests() => GameConstants.DEBUG_MODEL = true;

    [Fact]
    public void EveryCommandHasItsRow() =>
        Assert.Equal(Enum.GetValues<CommandType>(), _config.commonds.Select(command => command.type).Order());

    [Theory]
    [InlineData(增加道具, "4001", "参数个数错误, 需要至少2个参数")]
    [InlineData(技能调试, " 1 ", "参数个数错误, 参数上线是0个参数")]
    [InlineData(操作代币, "1001 many", "参数2不是整数：many")]
    [InlineData(登录指定USERID, "", "参数1缺失")]
    [InlineData(调整倍速速率, "1 -3", "The rate")]
    public void AWrongParameterIsNamedAndChangesNothing(CommandType type, string parameters, string answer)
    {
        var diamonds = CoinProxy.GetInstance().GetNumber(1001);

        Assert.StartsWith(answer, Run(type, parameters));
        Assert.Equal(diamonds, CoinProxy.GetInstance().GetNumber(1001));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void APlayersBuildRunsNoCommand()
    {
        GameConstants.DEBUG_MODEL = false;

        Assert.Equal("无效命令", Run(恢复购买测试, "starry_vip"));
    }

    private string Run(CommandType type, string parameters = "") =>
        _dispatcher.Dispatch(_config.commonds.Single(command => command.type == type), parameters);
}
