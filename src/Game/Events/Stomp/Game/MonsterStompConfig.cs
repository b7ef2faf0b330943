namespace Game.Events.Stomp;

/// <summary>The tables of the stomp game. Lengths are in field units, with the shelter at the origin and y up.</summary>
public static class MonsterStompConfig
{
    [Table("purchase_event_tread_monster")]
    public sealed record MonsterItem(int ID, string Mod, int Hp, float Speed, float Size);

    /// <summary>A group of raiders, so many seconds after the one before; a negative time makes it a big wave.</summary>
    [Table("purchase_event_tread_round")]
    public sealed record RoundItem(
        int ID, [Field("Monster_ID")] int[] MonsterIDs, [Field("Monster_Num")] int[] Counts, float X, float Y, float Radius,
        float Interval, float CoolDown, [Field("Speed")] float SpeedScale, int Shuffle)
    {
        public bool WaitClean => CoolDown < 0;
    }

    /// <summary>A level. Its lives come from the shelter, and it lasts as long as its rounds, whatever the row says of either.</summary>
    [Table("purchase_event_tread_level")]
    public sealed record LevelItem(int ID, [Field("Round_ID")] int[] Rounds, int Hp, float Time, int Reward, int Setting, int HardLevel);

    [Table("purchase_event_tread_settings")]
    public sealed record SettingItem(
        int ID, int StompAttack, float StompCoolDown, float StompSizeWidth, float StompSizeHeight,
        int BangAttack, float BangCoolDown, float BangRadius, float BangPauseSpawn,
        int DefinerAttack, int DefinerAmmunition, float DefinerRadius, float DefinerAttackRadius, float DefinerInterval,
        int RevivalPoint, float RevivalRadius, float RevivalDizziness, float RevivalPauseSpawn);

    [Table("purchase_event_tread_home")]
    public sealed record HomeItem(int ID, int Lv, int Hp, float HPRecoverCD, float SkillCD, int UpgradeCost);
}
