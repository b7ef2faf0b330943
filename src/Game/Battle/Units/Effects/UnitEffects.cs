namespace Game.Battle;

/// <summary>The effects that code names; all others are named in the tables.</summary>
public static class UnitEffects
{
    public const string LightHit = "hit-light";
    public const string Hit = "hit";
    public const string CriticalHit = "crit";
    public const string Step = "step";
    public const string Dust = "dust";
    public const string Puff = "puff";
    public const string BigPuff = "puff-big";
    public const string Stun = "ef_buff_xuanyun";
    public const string RoleChangeOver = "ui_role_01";
}
