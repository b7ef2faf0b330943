using Newtonsoft.Json;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Base of tests that need a new player with the real tables and running attribute systems, but no level.</summary>
public abstract class ProgressTest : StageTest
{
    protected const int Rumbo = 100;
    protected const int Lumi = 101;
    protected const int Attack = COMBAT_ATTRIBUTE_ATTACK_POWER;
    protected const int Health = COMBAT_ATTRIBUTE_HP_MAX;

    protected ProgressTest() => PackedTables.Load();

    protected static SystemsManager Systems => SystemsManager.GetInstance();

    protected static PropertyManager Properties => PropertyManager.GetInstance();

    protected static RoleProperty Hero => Properties.CurrentMainRoleProperty!;

    /// <summary>Logs a new player in; fixture tables go in before.</summary>
    protected void Start()
    {
        SystemManagement.GetInstance().Init();
        RTSManager.GetInstance().StartEmpty();
        Host.ClearLog();
        Wallet.TrySpend(CURRENCY_TYPE_GOLD, Wallet.GetBalance(CURRENCY_TYPE_GOLD), CurrencyObtainPass.Default);
        StartSystems();
    }

    /// <summary>Takes the stores through their saved text and starts the systems again.</summary>
    protected static void Reload(params IStorage[] stores)
    {
        foreach (var store in stores)
        {
            store.OnDeserialization(JsonConvert.SerializeObject(store.GetArchivesModelBase()));
            store.OnFinished();
        }

        StartSystems();
    }

    protected static void Give(int currency, OperationData amount) => Wallet.Gain(currency, amount, CurrencyObtainPass.Default);

    protected static void Near(double expected, OperationData actual) =>
        Assert.Equal(expected, actual.ToDouble(), Math.Max(1e-6, Math.Abs(expected) * 1e-4));

    private static void StartSystems()
    {
        Systems.Init();
        Properties.Init(GAME_STATE_LEVEL);
    }
}
