namespace Game.Net;

/// <summary>Stamps every loaded save with the running client's version.</summary>
public sealed class RTSVersionController : ArchiveStore<RTSVersionController, RTSVersion>
{
    public override void OnFinished() => Data.Version = GameVersion.GetInstance().ClientVersion;
}
