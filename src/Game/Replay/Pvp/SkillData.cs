namespace Game.Replay.Pvp;

/// <summary>The look and the timing of a replayed skill. What it does to anybody stands in the fight's report.</summary>
public sealed class SkillData(TableDatas.RowHandle row)
{
    public int id { get; } = row.IntID;
    public string effectName { get; } = row.Text("EffectName");
    public string effectDummyName { get; } = row.Text("EffectDummyName");
    public string animationName { get; } = row.Text("AnimationName");
    public string audioName { get; } = row.Text("AudioName");
    public float cdTime { get; } = row.Float("CDTime");

    /// <summary>Without the lead-in.</summary>
    public float releaseTime { get; } = row.Float("ReleaseTime");

    public float releaseInterval { get; } = row.Float("ReleaseInterval");

    /// <summary>The lead-in before the first action.</summary>
    public float releaseEmpty { get; } = row.Float("ReleaseEmpty");

    /// <summary>The most actions in one release.</summary>
    public int releaseLimit { get; } = row.Int("ReleaseLimit");

    public string scopeDummy { get; } = row.Text("ScopeDummy");
    public ReleaseType releaseType { get; } = (ReleaseType)row.Int("ReleaseType");
    public SkillAction skillAction { get; } = (SkillAction)row.Int("SkillAction");

    /// <summary>A <see cref="BulletData"/> or a <see cref="SummonerData"/>; other actions need none.</summary>
    public ISkillSubData? subData { get; } = (SkillAction)row.Int("SkillAction") switch
    {
        SkillAction.BULLET => new BulletData(row),
        SkillAction.SUMMONER => new SummonerData(row),
        _ => null,
    };

    public string impactEffectName { get; } = row.Text("ImpactEffectName");
    public string impactAudioName { get; } = row.Text("ImpactAudioName");
    public bool shakeScreen { get; } = row.Int("ShakeScreen") == 1;
    public float shakeDuration { get; } = row.Float("ShakeDuration");
    public float shakeStren { get; } = row.Float("ShakeStren");
}
