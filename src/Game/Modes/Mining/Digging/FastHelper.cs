/*
 * Runs auto mining as a routine that Switch starts and stops. AutoMining goes down one row at a
 * time from the deepest lit one, and DigRow strikes each cell of it through ExplodeHelper until
 * its soil is gone. When the pickaxes no longer cover the next row, the routine posts its messages
 * and ends, but the field keeps it until Switch(false), which Dispose also calls.
 */
using System.Collections;

namespace Game.Modes.Mining;

/// <summary>Auto mining: clears row after row for as long as the pickaxes cover a whole one.</summary>
public sealed class FastHelper(MiningTilemaps tilemaps) : IDisposable
{
    private const float WindUpSeconds = 0.8f;
    private const float RestSeconds = 1.2f;

    private Routine? _digging;

    public static bool CanAutoMining(MiningTilemaps tilemaps)
    {
        var deepest = DrakHelper.GetMaxTunnelDepth(tilemaps);
        // Both the deepest lit row and the one above it must be affordable, each on its own; an
        // empty upper row is passed over.
        return CanAfford(tilemaps, MiningTilemaps.Row(deepest + 1).All(tilemaps.soil.IsEmpty) ? deepest : deepest + 1)
            && CanAfford(tilemaps, deepest);
    }

    /// <summary>Guides about ore wait while the player digs; this lets them start.</summary>
    public static void ReportOre() => MSG_TUTORIAL_TRIGGER.Post(
        Tutorial.Trigger.CURRENCY_COUNT,
        GameConstants.CURRENCY_TYPE_ORE,
        int.CreateSaturating(CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_ORE)));

    public void Switch(bool isOn)
    {
        MiningProxy.GetInstance().isFastMode = isOn;
        if (isOn)
        {
            _digging ??= Routine.Start(AutoMining());
            return;
        }

        if (_digging != null)
        {
            _digging.Stop();
            _digging = null;
            ReportOre();
        }
    }

    public void Dispose() => Switch(false);

    /// <summary>
    /// One pickaxe is reckoned per point of soil: 7 cells with 2 left need 14.
    /// </summary>
    private static bool CanAfford(MiningTilemaps tilemaps, int row) =>
        PickaxeHelper.Count >= MiningTilemaps.Row(row).Sum(cell => SoilHelper.GetHp(tilemaps.soil, cell));

    private IEnumerator AutoMining()
    {
        yield return null;
        for (var row = DrakHelper.GetMaxTunnelDepth(tilemaps); CanAfford(tilemaps, row); row--)
        {
            MSG_MINING_Fast_PlayAni.Post();
            yield return Wait.Seconds(WindUpSeconds);
            DigRow(row);
            yield return Wait.Seconds(RestSeconds);
        }

        MSG_MINING_Fast_NoMoney.Post();
        MSG_MINING_Fast.Post(false);
    }

    private void DigRow(int row)
    {
        foreach (var cell in MiningTilemaps.Row(row))
        {
            bool hasStruck;
            do
            {
                // The result is also false when a treasure was taken or the strike could not be
                // paid, which ends the loop.
                hasStruck = ExplodeHelper.Explode(tilemaps, cell, isAuto: true);
            }
            while (hasStruck && !tilemaps.soil.IsEmpty(cell));

            // Nobody can tap meanwhile, so a treasure is taken as soon as it is free.
            TreasureHelper.TryToClickTreasure(tilemaps, cell);
        }
    }
}
