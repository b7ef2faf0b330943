namespace Game.Battle;

public enum LocationCompType
{
    /// <summary>Where the team is put before it walks in.</summary>
    主角的出生点 = 0,

    /// <summary>Where the team walks to.</summary>
    主角在每一关的起始点 = 1,

    /// <summary>Where the camera stands when the area begins.</summary>
    当前大关起始摄影机的位置 = 2,

    /// <summary>Not used by play: partners keep their formation around the role's marks.</summary>
    伙伴起始位置 = 3,
}
