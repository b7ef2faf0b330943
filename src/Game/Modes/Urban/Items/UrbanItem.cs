using static Game.Modes.Urban.UrbanItemLogicType;

namespace Game.Modes.Urban;

/// <summary>An item on the open map. What all items do is here; what one kind does is in its <see cref="UrbanItemLogic"/>.</summary>
public sealed class UrbanItem
{
    private readonly RTSUrbanItem _record;
    private readonly UrbanItemLogic? _logic;

    public UrbanItem(RTSUrbanItem record, CityWarSystem map)
    {
        (_record, Map, Config) = (record, map, Rows<WarItemRow>.Get(record.ConfigID));
        _logic = Type switch
        {
            NormalMonster or SpecilMonster => new UrbanItemLogicMonster(this),
            ChooseBuff => new UrbanItemLogicChooseBuff(this),
            SmallTreasure or BigTreasure => new UrbanItemLogicTreasure(this),
            Reborn => new UrbanItemLogicReborn(this),
            KeyForOneDoor => new UrbanItemLogicKeyForOneDoor(this),
            Portal => new UrbanItemLogicPortal(this),
            Observatory => new UrbanItemLogicObservatory(this),
            Boom => new UrbanItemLogicBoom(this),
            FireExtinguisher => new UrbanItemLogicFireExtinguisher(this),
            LockDoorForOneKey or Burning or OnlyShowUI => new UrbanItemLogic(this),
            _ => null,
        };
    }

    public CityWarSystem Map { get; }

    public WarItemRow Config { get; }

    public int ID => _record.StorageID;

    public int Type => _record.Type;

    public HexCell Pos => new(_record.X, _record.Y);

    public bool walkable => Config.Stand == "1";

    public bool IsVisible => Config.Fog != 1 || !Map.Fog.IsNebulaCovered(Pos);

    public bool IsTreasure => Type is SmallTreasure or BigTreasure;

    /// <summary>A chapter is complete when no such item is left.</summary>
    public bool IsGoal => IsTreasure || Type == SpecilMonster;

    public bool IsDead { get; private set; }

    /// <summary>0 for one that is missing, as they are for items that appear during a run.</summary>
    public int Parameter(int index) => int.TryParse(_record.Parameters.ElementAtOrDefault(index), out var number) ? number : 0;

    public void Trigger() => _logic?.OnTrigger();

    /// <param name="isDoubled">Whether a treasure pays twice.</param>
    public void Use(bool isDoubled = false)
    {
        if (IsDead)
        {
            return;
        }

        // Scored first, so that the chapter is reported as whole when this use completes it; the use itself reports the progress before it.
        var progress = CityWarHelper.ProgressOf(Map.ChapterID);
        UrbanChapterListProxy.GetInstance().AddScore(Map.ChapterID, Math.Max(0, Config.BonusPoints));
        _logic?.OnUse(isDoubled);
        CityWarHelper.BIUseItem(Map.ChapterID, Type, ID, progress);
        AddEffect(Config.ActivationEffects);
        if (Config.ActivationKey != "")
        {
            UICommonTools.ShowTips(Config.ActivationKey);
        }
    }

    /// <summary>The battle against this item was won.</summary>
    public void Settlement()
    {
        _logic?.OnSettlement();
        AddEffect(Config.AfterActivationEffects);
    }

    public void Dying()
    {
        if (IsDead)
        {
            return;
        }

        IsDead = true;
        Map.Flare(Pos, Config.DeadEffects);
        if (Config.DeadSound != "")
        {
            SoundManager.GetInstance().PlayOneshotSound(Config.DeadSound);
        }

        MSG_CITY_WAR_REMOVE_ITEM.Post(ID);
        if (Config.DeadDropItem > 0)
        {
            MSG_CITY_WAR_ADD_NEW_ITEM.Post(Config.DeadDropItem, Pos);
        }
    }

    private void AddEffect(string effect)
    {
        if (!IsDead)
        {
            Map.Flare(Pos, effect);
        }
    }
}
