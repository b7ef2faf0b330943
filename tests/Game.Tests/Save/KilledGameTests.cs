using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A game that is killed in the middle of a deal has kept the price and the goods, or neither.</summary>
public sealed class KilledGameTests : HomeTest
{
    private const int ClubMonth = 10054029;

    // It takes a tenth of a second until what the player did is on the disk, and more where many tests run at once.
    private static readonly (int Frames, int Milliseconds)[] WaitsBeforeKills = [(0, 0), (1, 0), (4, 0), (20, 1500)];

    [Fact]
    public void ASummon() => AssertWhole(
        () => UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, PROP_TYPE_EQUIPMENT),
        "Summon1/Small",
        () => $"{Diamonds} {SummonProxy.GetInstance().GetSummonTotleTimes(PROP_TYPE_EQUIPMENT)}");

    [Fact]
    public void APaidPackage() => AssertWhole(
        () => ShopSystem.GetInstance().Buy(-1, ClubMonth),
        "UITillView/Pay",
        () => $"{PlayMoneyTill.GetInstance().Cents} {AdProxy.GetInstance().IsAdVip}");

    [Fact]
    public void AMail() => AssertWhole(() => Tap("UITopBarView/Head", "MailTab"), "ReceiveAll", () => $"{Diamonds}");

    private void AssertWhole(Action prepare, string button, Func<string> tellState)
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Wallet.Gain(CURRENCY_TYPE_DIAMOND, 5000, CurrencyObtainPass.GM);
        ClearTheStreet();
        prepare();
        Game.Play(3);
        var before = tellState();
        PassTime(WaitsBeforeKills[^1]);
        Game.Tap(button);
        var disks = WaitsBeforeKills.Select(wait =>
        {
            PassTime(wait);
            return Copy(Device.Current.DataFolder);
        }).ToList();
        Game.Play(2);
        var after = tellState();
        Assert.NotEqual(before, after);
        foreach (var disk in disks)
        {
            Game.Restart(whileClosed: folder =>
            {
                Directory.Delete(folder, recursive: true);
                Directory.Move(disk, folder);
            });
            Game.Play(2);
            Assert.Contains(tellState(), new[] { before, after });
        }

        Assert.Equal(after, tellState());
    }

    private void PassTime((int Frames, int Milliseconds) wait)
    {
        for (var frame = 0; frame < wait.Frames; frame++)
        {
            Game.Host.Step();
        }

        Thread.Sleep(wait.Milliseconds);
    }

    private static string Copy(string folder)
    {
        var copy = Directory.CreateTempSubdirectory("tremor-test-").FullName;
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".tmp")))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            try
            {
                File.Copy(file, target);
            }
            catch (FileNotFoundException)
            {
                // The game has just deleted it, so a kill would not find it either.
            }
        }

        return copy;
    }
}
