namespace Zelk;

public sealed partial class Weather
{
    static readonly string ID_SHADER_WINDMAIN = "_WindMain";

    WindSource? WindSource;

    /// <summary>How windy the level is.</summary>
    float _windScale = 1;

    /// <summary>The gust that blows now, and the seconds it still lasts.</summary>
    [NonSerialized]
    float _windForce;

    [NonSerialized]
    float _windTime;

    /// <summary>How far the wind has moved the leaves.</summary>
    [NonSerialized]
    float _windMain;

    public void SetWindScale(float value) => _windScale = value;

    /// <summary>Starts a gust.</summary>
    public void AddWindForce(float windForce, float windTime) => (_windForce, _windTime) = (_windScale * windForce, windTime);

    void Blow(bool daytime)
    {
        var gust = _windTime > 0 ? _windForce : 0;
        if (_windTime > 0)
            _windTime -= Time.Delta;
        if (WindSource == null)
            return;
        var breeze = _hasRain ? 0.3f : _hasFog ? 0.1f : 0.2f;
        // At night the air calms down, unless it rains.
        if (!daytime && !_hasRain)
            breeze /= 2;
        if (mEnableSun)
            WindSource.Main = gust + (_windScale * breeze);
        _windMain += _windScale * Time.Delta * Maths.Clamp01(WindSource.Main) * 0.1f;
        Graphics.Globals.Set(ID_SHADER_WINDMAIN, _windMain);
    }
}
