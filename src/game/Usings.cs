global using Zelk.Engine;
global using static Zelk.Engine.Absence;
