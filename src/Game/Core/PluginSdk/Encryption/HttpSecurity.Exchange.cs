using System.Collections;
using System.Text;
using Newtonsoft.Json;
using VURUD.Plugin.CommSettings;
using VURUD.Util;

namespace VURUD.Plugin.Encrypt;

// How the session key is asked for, again and again until the service has given one.
public sealed partial class HttpSecurity
{
    private const string SecretPath = "/v2/secret";
    private const float RetryIntervalSeconds = 5;

    private string? _localPublicKey;
    private RSAUtil? _rsaLocal;
    private string? _aesGetJson;
    private TaskCompletionSource<bool>? _aesGetTask;
    private AesGetState _aesGetState;
    private int _attempts;

    /// <summary>
    /// Asks for a new session key unless that is under way. The result stays open until the service has given one;
    /// <paramref name="forceRefresh"/> opens a new one after that.
    /// </summary>
    public Task<bool> RequestAES(bool forceRefresh = false)
    {
        if (_aesGetTask is null || (forceRefresh && _aesGetTask.Task.IsCompleted))
        {
            _aesGetTask = new TaskCompletionSource<bool>();
        }

        DoAESRequest();
        return _aesGetTask.Task;
    }

    private static HttpResponse? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<HttpResponse>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void DoAESRequest()
    {
        if (_aesGetState == AesGetState.running)
        {
            return;
        }

        _attempts++;
        if (SettingLoader.CommSetting?.HttpPublicKey is not { Length: > 0 } serviceKey)
        {
            Log.Error("网络请求公钥为空，请在（菜单项：Kelvo中台SDK->统一配置）统一配置界面点击更新配置按钮拉取最新配置修复");
            GiveUp();
            return;
        }

        _aesGetState = AesGetState.running;
        Routine.Start(Exchange(serviceKey));
    }

    private IEnumerator Exchange(string serviceKey)
    {
        if (_rsaLocal is null)
        {
            var pair = Background.Run(RSAUtil.GenerateKeyPair);
            yield return pair;
            _rsaLocal = RSAUtil.getInstance(pair.Result);
            _localPublicKey = RSAUtil.KeyToPem(pair.Result);
            LogDebug("本地公钥：" + _localPublicKey);
        }

        _aesGetJson ??= MakeBody(serviceKey);
        if (_aesGetJson is null)
        {
            GiveUp();
            yield break;
        }

        HXWebRequest.PostWithCallback(_host + SecretPath, RequestPostType.Json, _aesGetJson, OnReply, MakeHeaders());
    }

    // The service's key must be long enough for the PEM text of the local one.
    private string? MakeBody(string serviceKey)
    {
        LogDebug("服务器公钥：" + serviceKey);
        var secret = RSAUtil.getInstance(serviceKey, isPrivate: false).Encrypt(_localPublicKey!);
        return secret.Length > 0 ? JsonConvert.SerializeObject(new { pub_secret = secret }) : null;
    }

    private void OnReply(bool ok, string text)
    {
        LogDebug("交换密钥返回：" + text);
        if (!ok)
        {
            OnFailure("获取的AES请求失败：", text);
        }
        else if (SessionKeyIn(text) is { } key)
        {
            _aes = AESUtil.getInstance(key);
            _aes.SetIV(AppSettings.Get("sdk.sessionVector"));
            _aesGetState = AesGetState.completed;
            _aesGetTask!.TrySetResult(true);
        }
        else
        {
            OnFailure("获取的AES解析失败：", text);
        }
    }

    // Trying again can't help while the settings are as they are.
    private void GiveUp()
    {
        _aesGetState = AesGetState.completed;
        _aesGetTask!.TrySetResult(false);
    }

    private void OnFailure(string reason, string text)
    {
        HXPluginComm.Log.E([reason, text]);
        _aesGetState = AesGetState.idle;
        var failed = _attempts;
        LoomUtil.QueueOnMainThread(() => Retry(failed), RetryIntervalSeconds);
    }

    // Another call may have asked again in the meantime, and whatever comes of that has its own retry.
    private void Retry(int failed)
    {
        if (_attempts == failed)
        {
            DoAESRequest();
        }
    }

    private string? SessionKeyIn(string reply)
    {
        if (Parse(reply) is not { code: 0, data: { } data })
        {
            return null;
        }

        var key = _rsaLocal!.Decrypt(data);
        return Encoding.UTF8.GetByteCount(key) is 16 or 24 or 32 ? key : null;
    }
}
