/*
 * Plays sounds through SoundAgents: one kept for music, and a pool shared by effects and loops.
 * Takeout lends an agent with fresh settings and Putback returns it, called by the agent itself
 * when an effect's time is up and by StopLoop for loops. EndEffects checks those times in each
 * frame. Running loops are also listed in _playingLoopAgents, so that volume, mute and blocking
 * reach them. Init must come before any music, since it creates the music agent.
 */
using System.Collections;
using Assist.Sound;
using Extend.Sound;
using Sound;

namespace Game.Assets;

/// <summary>Plays one piece of music, effects and loop sounds with the player's volumes. The names are those of content/sounds.</summary>
public sealed class SoundManager : SingletonObject<SoundManager>
{
    private const string MusicVolumeKey = "music_volume";
    private const string SoundVolumeKey = "sound_volume";

    /// <summary>
    /// Holds the agents made by Takeout, idle or playing; _cachedAgents holds the idle ones.
    /// </summary>
    private readonly List<SoundAgent> _agents = [];
    private readonly Queue<SoundAgent> _cachedAgents = [];
    /// <summary>
    /// Ordered from oldest to newest, which SoundBlockLogic relies on.
    /// </summary>
    private readonly List<SoundAgent> _playingLoopAgents = [];
    private SoundAgent? _musicAgent;

    public SoundManager() => Routine.Start(EndEffects());

    public NameManager nameMgr { get; } = new();

    /// <summary>The name by which the latest piece was asked for.</summary>
    public string MusicName => _musicAgent?.name ?? "";

    public float MusicSecondsIntoBar => _musicAgent?.SecondsIntoBar ?? 0;

    public float musicVolume
    {
        get => _musicAgent?.volume ?? 0;
        set
        {
            // Without a music agent only the preference is stored, and Init picks it up later.
            _musicAgent?.volume = value;
            Preferences.SetFloat(MusicVolumeKey, value);
        }
    }

    public bool musicMute
    {
        get => _musicAgent?.mute ?? false;
        set => _musicAgent?.mute = value;
    }

    public float soundVolume
    {
        get;
        set
        {
            field = value;
            Preferences.SetFloat(SoundVolumeKey, value);
            // Effects already playing keep the volume that Takeout gave them.
            _playingLoopAgents.ForEach(agent => agent.volume = value);
        }
    }

    public bool soundMute
    {
        get;
        set
        {
            field = value;
            // A blocked loop stays muted when the sound is switched on again.
            _playingLoopAgents.ForEach(agent => agent.mute = value || agent.block);
        }
    }

    /// <summary>Takes over the player's volumes and switches; nothing is heard before. It may be called any number of times.</summary>
    public void Init()
    {
        if (_musicAgent == null)
        {
            _musicAgent = new SoundAgent { loop = true };
            MSG_SYSTEM_MODULE_SLEEP.Listen(SingletonManager.GameScope, OnSystemModuleSleep);
        }

        musicVolume = Preferences.GetFloat(MusicVolumeKey, 1);
        soundVolume = Preferences.GetFloat(SoundVolumeKey, 1);
        // Passing false leaves the mutes to the player's own music and sound switches.
        OnSystemModuleSleep(false);
    }

    /// <summary>Starts the piece from its beginning, even when it is the one playing.</summary>
    public void PlayMusic(string? fileName)
    {
        if (!string.IsNullOrEmpty(fileName))
        {
            _musicAgent?.Play(fileName);
        }
    }

    /// <summary>
    /// A sound that belongs to the street says <paramref name="isOnField"/>, so that a full-screen window muffles it;
    /// <paramref name="pan"/> is its place from -1 (left edge of the screen) to 1 (right edge).
    /// </summary>
    public void PlayOneshotSound(string? name, bool isOnField = false, float pan = 0)
    {
        if (!string.IsNullOrEmpty(name))
        {
            var agent = Takeout(new IdStruct(0, ""), loop: false);
            agent.isOnField = isOnField;
            // If the clip is missing, Play hands the agent back to the pool at once, so the agent
            // must not be used after this line.
            agent.Play(name, pan);
        }
    }

    public void PlayLoopSound(int id, string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            DebugLog.Error("没有找到声音: " + name);
            return;
        }

        if (FindLoop(id, name) != null)
        {
            DebugLog.Error($"不能重复播放循环音效{id} {name}");
            return;
        }

        var agent = Takeout(new IdStruct(id, name), loop: true);
        // The Id keeps the requested name for StopLoopSound, while agent.name becomes the clip
        // chosen here. Blocking therefore counts copies per clip, not per requested name.
        agent.Play(nameMgr.GetOne(name));
        // Added before Apply, so that the new loop counts as the newest copy.
        _playingLoopAgents.Add(agent);
        SoundBlockLogic.Apply(agent.name, _playingLoopAgents, soundMute);
    }

    public void StopLoopSound(int id, string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            DebugLog.Error("没有找到声音: " + name);
        }
        else if (FindLoop(id, name) is { } agent)
        {
            StopLoop(agent);
        }
        else
        {
            DebugLog.Error($"不能停止一个没有播放的循环音效 {id} {name}");
        }
    }

    /// <summary>
    /// FindAll returns a separate list, so StopLoop can remove from _playingLoopAgents during the
    /// walk.
    /// </summary>
    public void StopLoopSound(int id) => _playingLoopAgents.FindAll(agent => agent.Id.id == id).ForEach(StopLoop);

    private SoundAgent? FindLoop(int id, string name) => _playingLoopAgents.Find(agent => agent.Id == new IdStruct(id, name));

    private void StopLoop(SoundAgent agent)
    {
        Putback(agent);
        SoundBlockLogic.Apply(agent.name, _playingLoopAgents, soundMute);
        _playingLoopAgents.Remove(agent);
    }

    private SoundAgent Takeout(IdStruct id, bool loop)
    {
        if (!_cachedAgents.TryDequeue(out var agent))
        {
            _agents.Add(agent = new SoundAgent(Putback));
        }

        // A cached agent still carries the settings of its last use, so they are set again here.
        agent.Id = id;
        agent.loop = loop;
        agent.volume = soundVolume;
        agent.mute = soundMute;
        agent.block = agent.isOnField = false;
        return agent;
    }

    private IEnumerator EndEffects()
    {
        while (true)
        {
            yield return null;
            _agents.ForEach(static agent => agent.RunTimeCounting());
        }
    }

    private void Putback(SoundAgent agent)
    {
        agent.Stop();
        _cachedAgents.Enqueue(agent);
    }

    private void OnSystemModuleSleep(bool sleepMode)
    {
        var settings = SettingProxy.GetInstance();
        musicMute = sleepMode || !settings.GetSettingValue_bool(GameConstants.SETTING_TYPE_BGM);
        soundMute = sleepMode || !settings.GetSettingValue_bool(GameConstants.SETTING_TYPE_AMBIENT_SOUNDS);
    }
}
