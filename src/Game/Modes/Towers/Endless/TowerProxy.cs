namespace Game.Modes.Towers;

/// <summary>Keeps how high the player has climbed the endless tower, with what team, and the weak spots of the current layer.</summary>
public sealed class TowerProxy : ArchiveStore<TowerProxy, RTSTowerData>
{
    public const int MaxRoleCount = 4;

    public KwdDictionary<int, int> Buffs => Data.Buffs;

    public KwdDictionary<int, string> Constellations => Data.Constellations;

    public bool IsFirstEntryTower { get => Data.IsFirstEntry; set => Data.IsFirstEntry = value; }

    /// <summary>The day of play on which the daily box was taken, or passed by.</summary>
    public int DaysOfDailyBox { get => Data.DaysOfDailyBox; set => Data.DaysOfDailyBox = value; }

    /// <summary>The first look of a new player saves the lowest layer, with which the leaderboard counts them in.</summary>
    public int CurrentTowerLayer
    {
        get
        {
            var layer = Math.Clamp(Data.CurrentLayerID, TowerTableDatas.MinTowerNum, TowerTableDatas.MaxTowerNum2);
            if (layer != Data.CurrentLayerID)
            {
                Data.CurrentLayerID = layer;
            }

            return layer;
        }

        set
        {
            var previous = CurrentTowerLayer;
            if (value != previous)
            {
                Data.CurrentLayerID = value;
                MSG_TOWER_GOTO_UPPER_LAYER.Post(previous, value);
            }
        }
    }

    public int MaxTowerLayerOfAlreadyCompleted => IsCompleteSpecialLayer(CurrentTowerLayer) ? CurrentTowerLayer : CurrentTowerLayer - 1;

    /// <summary>A copy of the team, in fighting order.</summary>
    public List<int> GetRoleIds() => [.. Data.DefaultRoles];

    /// <summary>Takes a hero out of the team, or appends one who is owned while there is room.</summary>
    public void ToggleRole(int roleID)
    {
        var team = GetRoleIds();
        if (!team.Remove(roleID) && team.Count < MaxRoleCount && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            team.Add(roleID);
        }

        Data.DefaultRoles = [.. team];
    }

    public bool IsCompleteSpecialLayer(int layerID) => Data.CompletedLayerDs.Contains(layerID);

    public void ReserveCompletedLayerID(int layerID)
    {
        if (!IsCompleteSpecialLayer(layerID))
        {
            Data.CompletedLayerDs.Add(layerID);
        }
    }
}
