/*
 * Builds a HolyRuntime over the loaded save and replaces it each time Init runs, so a reference
 * kept elsewhere goes stale. Join connects the sanctuary's button and piece drops to it at game
 * start. Two further steps enable the skill caster on entering a level and disable it on leaving.
 */
namespace Game.Events.Holy;

/// <summary>The sanctuary's store, and the way to its live state.</summary>
public sealed class HolyProxy : ArchiveStore<HolyProxy, RTSHoly>
{
    public const int SlotCount = 4;

    /// <summary>Null from logout to the next load.</summary>
    public HolyRuntime? runtime { get; private set; }

    public HolySkillCaster SkillCaster => BattleHooks.GetInstance().SpiritSkills;

    public override void Initialized()
    {
        base.Initialized();
        Init();
    }

    public override void OnFinished() => Init();

    public override void ChangeUser()
    {
        runtime?.Release();
        runtime = null;
        Unload();
    }

    protected override RTSHoly CreateData()
    {
        var data = base.CreateData();
        (data.Level, data.IsFirstDraw, data.IsFreeDraw) = (1, true, true);
        return data;
    }

    [GameStep(GamePhase.Start, 20)]
    internal void Join()
    {
        var button = RoleFeatures.GetInstance().Holy;
        button.ViewName = nameof(UIHolyMainView);
        // The lambda reads runtime at each call, so it follows a replacement and shows no point
        // after logout.
        button.Point = () => runtime?.ShowReddot();
        DropSystem.GetInstance().Output.Register(DropContentItemType.HolyPiece, GrantPieces);
    }

    [GameStep(GamePhase.LevelEntering, 10)]
    internal void EnableCaster() => SkillCaster.Enable();

    [GameStep(GamePhase.LevelExited, 10)]
    internal void DisableCaster() => SkillCaster.Disable();

    private void Init()
    {
        // Slots are read by index, so the list needs SlotCount entries before a runtime uses it.
        while (Data.Presence.Count() < SlotCount)
        {
            Data.Presence.Add(0);
        }

        // Must come before the new runtime, which builds its list of spirits from these records
        // only once.
        Data.AddMissingMystics(Rows<MysticRow>.All.Select(row => row.ID));
        // Ends the old runtime's listening for new days.
        runtime?.Release();
        runtime = new HolyRuntime(Data);
    }

    private void GrantPieces(DropGrant grant)
    {
        if (runtime?.GetMystic(grant.Item.ID) is not { } mystic)
        {
            Log.Error($"Table holyrealm_magicelf has no spirit {grant.Item.ID}; its pieces were not granted.");
            return;
        }

        mystic.piece += grant.Item.Count32;
    }
}
